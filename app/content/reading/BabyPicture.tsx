import type { BabyEntity } from '@/domain/babies/BabyEntity';
import { Image } from '@/widgets/basic/Image';

/** The child's round picture; a drawn head until it has loaded, or where there is none. */
export function BabyPicture({ baby, size }: { baby: BabyEntity; size: number }) {
  const head = G_IMAGE('default_head.png') as number;
  return (
    <Image
      source={baby.mBaby.avatarUrl ? (baby.getAvatar() as number) : head}
      placeholder={head}
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
  );
}
