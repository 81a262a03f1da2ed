import { allBabies } from './families';
import type { World } from './World';

/** How many days further than the first child each one was when the world began. */
const DAYS: Record<string, number | undefined> = { 301: 0, 303: 1, 304: 5 };

/** Samples begin there, so that no two children have the same results. Nothing for those who have only just come. */
export const headStartOf = ({ isEmpty, currentBabyId }: World, babyId: number | string = currentBabyId) =>
  isEmpty ? undefined : DAYS[babyId];

/** The current family's children who have used their devices since before the world began. */
export const findOldHands = (world: World) =>
  allBabies(world.families.filter(({ uid }) => uid === world.family?.uid)).filter(
    ({ baby }) => headStartOf(world, baby.babyId) !== undefined,
  );
