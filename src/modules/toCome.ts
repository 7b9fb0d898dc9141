/** Windows that others open already and that are still to be built. Whoever builds one deletes its line here. */
declare module '@/host/windows' {
  interface OtherWindows {}
}

export {}
