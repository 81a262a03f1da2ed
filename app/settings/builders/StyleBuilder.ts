/*
 * Collects style fields by name, a later value replacing an earlier one, and hands them to the
 * class's own `create` only when `build` is called.
 */
import type { Style } from '../options/BaseOption';

export type StyleClass<S extends Style> = (new () => S) & Pick<typeof Style, 'create'>;

/** Makes a style, field by field. */
export class StyleBuilder<S extends Style> {
  private readonly fields: Partial<S> = {};

  constructor(private readonly styleClass: StyleClass<S>) {}

  setField<Name extends keyof S>(name: Name, value: S[Name]): this {
    this.fields[name] = value;
    return this;
  }

  build(): S {
    return this.styleClass.create<S>(this.fields);
  }
}
