/*
 * Walks a new drawing beside the last one and returns the old object wherever both look the same,
 * because React skips an element that is identical to the one before. Elements, their props and
 * their children are compared in turn, each level reusing what the level below kept. The result
 * has to be passed in as the earlier drawing next time: its handlers are wrappers that this code
 * recognises.
 */
import { type ElementType, isValidElement, type ReactElement, type ReactNode } from 'react';
import { jsx, jsxs } from 'react/jsx-runtime';

type Handler = (...args: unknown[]) => unknown;
type Fields = Record<string, unknown>;

/** What the handlers of kept elements do by now. */
const newest = new WeakMap<Handler, Handler>();

/**
 * Matches ref and names such as onPress. Other functions, such as renderRight, fall through to a
 * comparison by identity, since a new one may draw something else.
 */
const isHandler = (name: string, value: unknown): value is Handler =>
  typeof value === 'function' && (name === 'ref' || /^on[A-Z]/.test(name));

/**
 * The wrapper stays the same for as long as the prop does; only its target in the map changes. A
 * function that isn't a wrapper from here is never reused.
 */
function keepHandler(before: unknown, after: Handler): Handler {
  const isKept = typeof before === 'function' && newest.has(before as Handler);
  const handler: Handler = isKept ? (before as Handler) : (...args) => newest.get(handler)?.(...args);
  newest.set(handler, after);
  return handler;
}

/**
 * Lets only plain objects through; a Date would have no fields to compare and would equal any
 * other.
 */
const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Styles, sources and the like are made anew for every drawing. */
function isEqual(before: unknown, after: unknown): boolean {
  if (Object.is(before, after)) return true;
  if (Array.isArray(before) && Array.isArray(after)) {
    return before.length === after.length && before.every((value, index) => isEqual(value, after[index]));
  }
  // Elements are plain objects too, but they are compared by keepElement, not field by field.
  if (!isFields(before) || !isFields(after) || isValidElement(before)) return false;
  const names = Object.keys(before);
  return names.length === Object.keys(after).length && names.every((name) => isEqual(before[name], after[name]));
}

function keepProp(name: string, before: unknown, after: unknown): unknown {
  if (isHandler(name, after)) return keepHandler(before, after);
  // Children go by name because they may also be text or arrays.
  if (name === 'children' || isValidElement(after)) return keepDrawing(before as ReactNode, after as ReactNode);
  return isEqual(before, after) ? before : after;
}

function keepElement(before: ReactElement<Fields> | undefined, after: ReactElement<Fields>): ReactElement {
  const known = before?.props ?? {};
  const names = Object.keys(after.props);
  const props: Fields = {};
  // Runs through all props even after a difference, so that every handler gets its newest target
  // and unchanged parts are still kept.
  for (const name of names) props[name] = keepProp(name, known[name], after.props[name]);
  // The count catches a prop that has gone, which no name in the new props would reveal.
  const isSame = names.length === Object.keys(known).length && names.every((name) => props[name] === known[name]);
  if (before && isSame) return before;
  // jsxs takes an array as fixed children, so React doesn't ask for keys in it.
  const create = Array.isArray(props.children) ? jsxs : jsx;
  return create(after.type as ElementType, props, after.key ?? undefined);
}

/**
 * Takes over from the last drawing whatever looks the same, so that React has nothing to do there. Handlers are made
 * anew for every drawing, too: those of the kept elements do what the newest ones do.
 */
export function keepDrawing(before: ReactNode, after: ReactNode): ReactNode {
  // Nodes are matched by place: a node put in front shifts the rest, and with keys of their own
  // they no longer match.
  if (Array.isArray(after)) {
    const known: readonly ReactNode[] = Array.isArray(before) ? before : [];
    const nodes = after.map((node: ReactNode, index) => keepDrawing(known[index], node));
    return nodes.length === known.length && nodes.every((node, index) => node === known[index]) ? known : nodes;
  }
  if (!isValidElement<Fields>(after)) return after;
  const isSameKind = isValidElement<Fields>(before) && before.type === after.type && before.key === after.key;
  return keepElement(isSameKind ? before : undefined, after);
}
