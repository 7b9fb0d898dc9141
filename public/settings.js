// What this business sets. Every value and its meaning stands in src/settings.ts; what isn't named here keeps its default.
globalThis.appSettings = {
  makerHost: '',
}
