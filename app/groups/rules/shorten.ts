/** A name that has to fit beside something else. */
export function shorten(name: string, longest: number): string {
  const characters = Array.from(name);
  return characters.length > longest ? `${characters.slice(0, longest).join('')}...` : name;
}
