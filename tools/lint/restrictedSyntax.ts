/** Of a node only its place matters here. */
interface Context {
  options: { selector: string; message: string }[];
  report: (problem: { node: unknown; message: string }) => void;
}

/** The linter brings no such rule of its own: names whatever one of the selectors finds. */
const restrictedSyntax = {
  meta: { schema: false },
  create: ({ options, report }: Context) =>
    Object.fromEntries(
      options.map(({ selector, message }) => [selector, (node: unknown) => report({ node, message })]),
    ),
};

// oxlint-disable-next-line import/no-default-export -- The linter asks for it.
export default { meta: { name: 'app' }, rules: { 'no-restricted-syntax': restrictedSyntax } };
