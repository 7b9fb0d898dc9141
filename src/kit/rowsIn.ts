/** The rows of a reply, wherever it holds them: they are the reply itself, or lie in its `list` or another place. */
export function rowsIn<R>(data: unknown, at?: string): R[] {
  const found = at || !Array.isArray(data) ? (data as Record<string, unknown> | null)?.[at ?? 'list'] : data
  return Array.isArray(found) ? found : []
}
