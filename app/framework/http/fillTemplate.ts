/** The names between braces in a path template. */
type Placeholders<T extends string> = T extends `${string}{${infer Name}}${infer Rest}`
  ? Name | Placeholders<Rest>
  : never;

/** The values that a path template needs: one for each of its placeholders. */
export type TemplateValues<T extends string> = string extends T
  ? Record<string, string | number>
  : Record<Placeholders<T>, string | number>;

/** Servers resolve these like folders, also when they are encoded: the path would name something else. */
const ODD_STEP = /(?:^|[/\\])\.{0,2}(?:[/\\]|$)/;

/** Puts the values into a path template such as "/families/{familyId}/babies". */
export function fillTemplate<T extends string>(template: T, values?: TemplateValues<T>): string {
  const path = template.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    const value = String((values as Record<string, unknown> | undefined)?.[name] ?? '');
    return ODD_STEP.test(value) ? placeholder : encodeURIComponent(value);
  });
  const unfilled = /\{(\w+)\}/.exec(path)?.[1];
  if (unfilled) throw new Error(`The path ${template} needs a value for ${unfilled}.`);
  return path;
}
