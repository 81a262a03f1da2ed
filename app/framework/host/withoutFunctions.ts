/** Parameters for the host, which can't be handed functions among them. */
export const withoutFunctions = (params: Record<string, unknown>): Record<string, unknown> =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => typeof value !== 'function'));
