/** A view as React hands it to the phone. A change makes a new one of the same family. */
export interface ShadowNode {
  viewName: string;
  props: Record<string, unknown>;
  children: ShadowNode[];
  instance: unknown;
  family: { surface: number };
}
