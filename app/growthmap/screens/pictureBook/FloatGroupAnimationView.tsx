/*
 * Holds back a group until the journey to it is over, then lays out its items and lets one of them
 * open at a time. An item asks through onPress whether it may open and reports through onOpen when
 * it has finished; the opening ref between the two is the shared lock.
 */
import { useEffect, useRef, useState } from 'react';
import { useReducedMotion } from '@/framework/style/useReducedMotion';
import { FloatItemView } from './FloatItemView';
import type { FloatingContent } from './pictureBookGroups';

interface FloatGroupAnimationViewProps {
  items: readonly FloatingContent[];
  /** In milliseconds: the journey to them takes a while. */
  arrivesAfter: number;
  onPress: (item: FloatingContent) => void;
}

/** One group of the map, as soon as the child has arrived there. */
export function FloatGroupAnimationView({ items, arrivesAfter, onPress }: FloatGroupAnimationViewProps) {
  const isStill = useReducedMotion();
  // With reduced motion there is no journey to wait for, so the group shows at once.
  const [isThere, setIsThere] = useState(arrivesAfter === 0 || isStill);
  const opening = useRef<FloatingContent>(undefined);
  useEffect(() => {
    const timer = setTimeout(() => setIsThere(true), arrivesAfter);
    return () => clearTimeout(timer);
  }, [arrivesAfter]);

  if (!isThere) return null;
  return items.map((item, index) => (
    <FloatItemView
      key={index}
      item={item}
      index={index}
      onPress={() => {
        // Must be read before the next line claims the lock, or the answer would be false for the
        // first press too.
        const isFree = !opening.current;
        opening.current ??= item;
        return isFree;
      }}
      onOpen={() => {
        opening.current = undefined;
        onPress(item);
      }}
    />
  ));
}
