/** An id for the name of a table. Names can't be bound like values, so nothing but digits may get into them. */
export function tableId(id: unknown): string {
  const text = String(id);
  if (!/^\d+$/.test(text)) throw new Error('A table can only be named by numbers.');
  return text;
}
