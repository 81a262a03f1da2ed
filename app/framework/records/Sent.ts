import type { Dayjs } from 'dayjs';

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

/**
 * What is read from it: any field can be missing, however deep. Nobody meets a `null`, which `withoutNulls` takes out
 * before. A jump stays as it is: one without a page leads nowhere, and
 * `doJump` knows.
 */
export type Received<Value> = unknown extends Value
  ? Value
  : Value extends string | number | boolean | Date | Dayjs
    ? Value
    : Value extends readonly (infer Row)[]
      ? Received<Row>[]
      : string extends keyof Value
        ? Value
        : 'isNewControl' extends keyof Value
          ? Value
          : {
              [Name in keyof Value as Value[Name] extends (...args: never) => unknown ? never : Name]?: Received<
                Exclude<Value[Name], null | undefined>
              >;
            };
