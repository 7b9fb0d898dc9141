/** Whether a flag is set, however the server spells it: true, 1 or "1". */
export const isTrue = (flag: unknown) => flag === true || String(flag) === '1'
