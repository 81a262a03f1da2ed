import { AppState, type AppStateStatus } from 'react-native';

type Follower = (status: AppStateStatus) => void;

const followers = new Set<Follower>();

/** The tests' stand-in for React Native's `AppState` never changes by itself: here the simulated phone's does. */
export function followAppState(): void {
  followers.clear();
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, follower) => {
    followers.add(follower);
    return { remove: () => void followers.delete(follower) };
  });
}

export function changeAppState(status: AppStateStatus): void {
  AppState.currentState = status;
  for (const follower of [...followers]) follower(status);
}

export const countAppStateFollowers = (): number => followers.size;
