/**
 * Two open pages may both have opened the same route and handed it a function under the same name. An answer is meant
 * for the page that opened the answering one; pages that the host opened answer everybody who listens.
 */
let addressee: string | undefined;

/** Emits an answer for one opener, named by its route key. */
export function answerTo(opener: string | undefined, emit: () => void): void {
  addressee = opener;
  try {
    emit();
  } finally {
    addressee = undefined;
  }
}

/** Lets a listener of this opener hear only what is meant for it. */
export const onlyFor =
  (opener: string, listener: (data: unknown) => void) =>
  (data: unknown): void => {
    if (addressee === undefined || addressee === opener) listener(data);
  };
