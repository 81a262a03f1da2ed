/** The rows that have all of these fields: what has no name or no number can't be offered. */
export const rowsWith = <Row extends object, Name extends keyof Row>(
  rows: readonly Row[] | null | undefined,
  ...names: Name[]
) =>
  (rows ?? []).filter((row): row is Row & { [Field in Name]-?: NonNullable<Row[Field]> } =>
    names.every((name) => (row[name] ?? undefined) !== undefined),
  );
