const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A page that gets a record where it draws a text breaks, as does one that gets a text in the place of a list. */
function isOfKind(value: unknown, standard: unknown): boolean {
  if (standard === undefined || standard === null) return true;
  if (Array.isArray(standard)) return Array.isArray(value);
  return isRecord(standard) ? isRecord(value) : typeof value !== 'object';
}

/**
 * The base of records that are read from what the server and the devices send. A record declares its fields with their
 * defaults, which are also their types:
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

  /**
   * Takes the declared fields. Where the server sends null it knows nothing, and the default stays, as it does where
   * something of another kind has come.
   */
  static entityWithObject<E extends Entity>(this: new () => E, source?: object | null): E {
    const entity = new this();
    const fields = entity as Record<string, unknown>;
    for (const [name, value] of Object.entries(source ?? {})) {
      const isKnown = Object.hasOwn(entity, name) && value !== null && value !== undefined;
      if (isKnown && isOfKind(value, fields[name])) fields[name] = value;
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
    const sources = Array.isArray(list) ? (list as unknown[]).filter(isRecord) : [];
    return sources.map((source) => this.entityWithObject<E>(extra ? { ...source, ...extra } : source));
  }

  /** A second record with the same fields, to change one without the other; `changes` lie over them. */
  static copy<E extends Entity>(this: new () => E, entity: Partial<E>, changes?: Partial<E>): E {
    return Object.assign(new this(), entity, changes);
  }
}
