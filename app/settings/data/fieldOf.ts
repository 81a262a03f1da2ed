import { mergeEntries } from '@/framework/loading/entries';

/** New values of some fields. What is made from an old value, such as a longer list, is made from the one that holds by then. */
export type Changes<Data extends object> = Partial<Data> | ((data: Data) => Partial<Data>);

export const changesOf = <Data extends object>(changes: Changes<Data>, data: Data): Partial<Data> =>
  typeof changes === 'function' ? changes(data) : changes;

/** A record that rows show and change, wherever it comes from. */
export interface EditableRecord<Data extends object> {
  readonly isKnown: boolean;
  readonly data: Data;
  /** Waits for what is being read. */
  ready(): Promise<void>;
  /** Answers whether the changes hold. */
  write(changes: Changes<Data>): Promise<boolean>;
}

/** What a row shows and writes of a record. It lies among the row's own fields. */
export interface FieldOfRecord<Value> {
  value: Value;
  waitApply: boolean;
  write: (value: Value) => Promise<boolean>;
}

/** Some records name the fields that the device hasn't applied yet. */
export const waitingFields = (data: object): string[] => (data as { syncFields?: string[] }).syncFields ?? [];

export function fieldOf<Data extends object, Name extends keyof Data & string>(
  record: EditableRecord<Data>,
  name: Name,
): FieldOfRecord<Data[Name]> {
  const { data } = record;
  const write = (value: Data[Name]) =>
    record.write((now) => ({ [name]: mergeLists(now[name], data[name], value) }) as unknown as Partial<Data>);
  return { value: data[name], waitApply: waitingFields(data).includes(name), write };
}

/** A list is written whole: what has come into it meanwhile, or gone, stays so. */
const mergeLists = (now: unknown, shown: unknown, written: unknown): unknown =>
  [now, shown, written].every(Array.isArray)
    ? mergeEntries(now as unknown[], shown as unknown[], written as unknown[], JSON.stringify)
    : written;

/** The record of the same class with other fields. */
export const withChanges = <Data extends object>(data: Data, changes: Partial<Data>): Data =>
  Object.assign(Object.create(Object.getPrototypeOf(data) as object) as Data, data, changes);
