/**
 * The base of records that are read from server answers. A record declares its fields with their defaults, which
 * are also their types:
 *
 *     class BookEntity extends Entity {
 *       uid = 0;
 *       title = '';
 *       words: WordEntity[] = [];
 *
 *       protected override complete(): void {
 *         this.words = WordEntity.entitysWithArray(this.words);
 *       }
 *     }
 *
 *     BookEntity.entitysWithArray(answer.data.books)
 *
 * A field without a default needs `= undefined`: what is not there when the record is made is not read.
 */
export abstract class Entity {
  /** The server's whole object, with all that the record doesn't declare. */
  original: object | undefined = undefined;

  /** Runs when the fields are read: makes those that are records themselves, and those that follow from others. */
  protected complete(): void {}

  /** Takes the declared fields. Where the server sends null it knows nothing, and the default stays. */
  static entityWithObject<E extends Entity>(this: new () => E, source?: object | null): E {
    const entity = new this();
    for (const [name, value] of Object.entries(source ?? {})) {
      if (Object.hasOwn(entity, name) && value !== null && value !== undefined)
        Object.assign(entity, { [name]: value });
    }
    entity.original = source ?? entity.original;
    entity.complete();
    return entity;
  }

  /** A record for each element, also of a list that is missing. The fields of `extra` lie over those of each element. */
  static entitysWithArray<E extends Entity>(
    this: (new () => E) & Pick<typeof Entity, 'entityWithObject'>,
    list?: readonly object[] | null,
    extra?: object,
  ): E[] {
    return (list ?? []).map((source) => this.entityWithObject<E>(extra ? { ...source, ...extra } : source));
  }

  /** A second record with the same fields, to change one without the other; `changes` lie over them. */
  static copy<E extends Entity>(this: new () => E, entity: Partial<E>, changes?: Partial<E>): E {
    return Object.assign(new this(), entity, changes);
  }
}
