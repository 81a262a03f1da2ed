import { type ComponentType, createContext, type ReactNode, useContext } from 'react';

export interface SortHandleProps {
  /** The row keeps its place, and nothing takes it. */
  isFixed?: boolean;
  children: ReactNode;
}

/** The list that sorts puts its own handle here; outside of one a handle is only a picture. */
export const SortHandleContext = createContext<ComponentType<SortHandleProps> | null>(null);

/** The part of a row that it is dragged by: its handle, or the whole row. */
export function SortHandle(props: SortHandleProps) {
  const Handle = useContext(SortHandleContext);
  return Handle ? <Handle {...props} /> : props.children;
}
