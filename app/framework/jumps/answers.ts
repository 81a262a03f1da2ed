import type { ScreenEvents } from '../screen/ScreenEvents';

interface Answer {
  sender: ScreenEvents;
  /** The page that has opened the sender, by its key. Pages that the host has opened answer everybody who listens. */
  opener?: string;
}

/** Answers may lead to others: the last one is on its way now. */
const answers: Answer[] = [];

/** Sends what the work emits as the answer of this page. */
export function answerAs(answer: Answer, emit: () => void): void {
  answers.push(answer);
  try {
    emit();
  } finally {
    answers.pop();
  }
}

/**
 * Lets a page hear only what is meant for it: two open pages may both have opened the same route and handed it a function
 * under the same name. Nobody hears itself, nor what its own answer to something leads to.
 */
export function onlyFor(page: ScreenEvents, listener: (data: unknown) => void): (data: unknown) => void {
  let isHearing = false;
  return (data) => {
    const { sender, opener = page.props.route.key } = answers.at(-1) ?? {};
    if (isHearing || sender === page || opener !== page.props.route.key) return;
    isHearing = true;
    try {
      listener(data);
    } finally {
      isHearing = false;
    }
  };
}
