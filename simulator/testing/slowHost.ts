import type { Simulator } from '../createSimulator';

/** Hosts take a moment to tell who is in use; what they tell is what was true when they were asked. */
export function slowHost({ native }: Pick<Simulator, 'native'>, milliseconds = 40): void {
  const plugin = native.VLKNativePlugin as Record<string, () => Promise<number>>;
  for (const name of ['getUserId', 'getBabyId', 'getCurrentDeviceId']) {
    const ask = plugin[name]!;
    plugin[name] = async () => {
      const answer = await ask();
      await new Promise((resolve) => setTimeout(resolve, milliseconds));
      return answer;
    };
  }
}
