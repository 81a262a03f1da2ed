import type { Entity } from '@/framework/records/Entity';

/** A second record of the same kind with these changes, where only what the kinds have in common is known. */
export const changeRecord = <Kind extends Entity>(record: Kind, changes: Partial<Kind>): Kind =>
  Object.assign(new (record.constructor as new () => Kind)(), record, changes);
