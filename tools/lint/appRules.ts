import { dirname, join } from 'node:path';
import { sharedPieces } from './sharedPieces.ts';

/** Of a node only its place matters here, and what it imports. */
interface Node {
  source?: { value?: unknown } | null;
}

interface Context {
  filename: string;
  options: { selector: string; message: string }[];
  report: (problem: { node: Node; message: string }) => void;
}

/** The linter brings no such rule of its own: names whatever one of the selectors finds. */
const restrictedSyntax = {
  meta: { schema: false },
  create: ({ options, report }: Context) =>
    Object.fromEntries(options.map(({ selector, message }) => [selector, (node: Node) => report({ node, message })])),
};

/** The folder under `app/`, with what stands before it. */
const areaOf = (path: string) => /^.*\/app\/[^/]+(?=\/)/.exec(path)?.[0];

/** The rules about layers go by names, which a path like "../../account/api/AccountApi" would go around. */
const restrictedPaths = {
  create: ({ filename, report }: Context) => {
    const area = areaOf(filename);
    const check = (node: Node): void => {
      const path = node.source?.value;
      if (!area || typeof path !== 'string' || !path.startsWith('.')) return;
      if (areaOf(`${join(dirname(filename), path)}/`) === area) return;
      report({ node, message: 'Inside an area imports are relative, elsewhere they begin with "@/".' });
    };
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    };
  },
};

// oxlint-disable-next-line import/no-default-export -- The linter asks for it.
export default {
  meta: { name: 'app' },
  rules: {
    'no-restricted-syntax': restrictedSyntax,
    'no-restricted-paths': restrictedPaths,
    'no-restricted-pieces': sharedPieces,
    // Of two entries for one rule only the last counts.
    'no-restricted-scrolling': restrictedSyntax,
  },
};
