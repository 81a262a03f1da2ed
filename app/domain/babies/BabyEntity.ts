/*
 * Wraps a baby record whose fields may be missing or null, so that callers can read it without
 * checking.
 */
import type { ImageSourcePropType } from 'react-native';

export interface Baby {
  uid?: number | null;
  name?: string | null;
  avatarUrl?: string | null;
  birthday?: string | null;
}

export class BabyEntity {
  readonly mBaby: Baby;

  constructor(baby?: Baby | null) {
    this.mBaby = baby ?? {};
  }

  getUid(): number {
    return this.mBaby.uid ?? 0;
  }

  getName(): string {
    // An empty name also becomes "baby", whereas ?? in getBirthday would keep an empty string.
    return this.mBaby.name || 'baby';
  }

  getAvatar(): ImageSourcePropType {
    return G_URI_IMAGE(this.mBaby.avatarUrl);
  }

  getBirthday(): string {
    return this.mBaby.birthday ?? '';
  }
}
