/** A native module of the platform: what matters here answers, everything else is done in silence. */
export const quietModule = (members: object = {}, answer?: () => unknown): object =>
  new Proxy(members, {
    get: (_, key) => {
      if (Reflect.has(members, key) || typeof key === 'symbol' || key === 'then') return Reflect.get(members, key);
      // Some libraries derive classes of their own from what they find.
      return function quiet() {
        return answer?.();
      };
    },
  });
