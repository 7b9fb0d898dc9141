/** Windows that others open already and that are still to be built. Whoever builds one deletes its line here. */
declare module '@/host/windows' {
  // biome-ignore lint/suspicious/noEmptyInterface: none is left
  interface OtherWindows {}
}

export {}
