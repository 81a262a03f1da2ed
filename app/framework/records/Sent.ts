/** What the server sends for a record of this class: its fields, of which any can be missing or `null`. */
export type Sent<Value> = Value extends readonly (infer Row)[]
  ? Sent<Row>[]
  : Value extends object
    ? {
        [Name in keyof Value as Value[Name] extends (...args: never) => unknown ? never : Name]?: Sent<
          Value[Name]
        > | null;
      }
    : Value;
