/** Sets a line smaller that is wider than its room, by the factor `--fit`: a poster goes out as it stands there. */
function fit(line: HTMLElement) {
  line.style.removeProperty('--fit')
  const { clientWidth: room, scrollWidth: needed } = line
  if (needed > room) line.style.setProperty('--fit', String(room / needed))
}
export const vFit = { mounted: fit, updated: fit }
