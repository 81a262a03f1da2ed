const NODES_IN_ROW = 3;

const placeOf = (node: number) => ({ column: (node - 1) % NODES_IN_ROW, row: Math.floor((node - 1) / NODES_IN_ROW) });

/** The node that a straight line between two others runs over, if there is one. */
function nodeBetween(from: number, to: number): number | undefined {
  const start = placeOf(from);
  const end = placeOf(to);
  const isOverNode = (start.column + end.column) % 2 === 0 && (start.row + end.row) % 2 === 0;
  return isOverNode ? (from + to) / 2 : undefined;
}

/** Adds the next node of a drawing, and the one that the line to it runs over. Each node counts once. */
export function addNode(pattern: string, node: number): string {
  if (pattern.includes(String(node))) return pattern;
  const last = Number(pattern.at(-1) ?? node);
  const between = nodeBetween(last, node);
  const isNew = between !== undefined && between !== node && !pattern.includes(String(between));
  return pattern + (isNew ? between : '') + node;
}

/** The nodes 1 to 9 in the order in which they were drawn, each once. Anything else is no drawing. */
export const isPattern = (password: string): boolean =>
  /^[1-9]+$/.test(password) && new Set(password).size === password.length;
