/** The dark ground around a sheet closes it for fingers alone: keys have Escape, and a screen reader has "取消". */
export const ground: object = { role: undefined, tabindex: undefined }
