import { type ReactNode, useEffect, useRef } from 'react';
import type { HostInstance, StyleProp, ViewStyle } from 'react-native';
import { PullLayers } from './PullLayers';
import { pullInBrowser } from './pullInBrowser';
import { type PullProps, usePull } from './usePull';

interface PullAreaProps extends PullProps {
  /** How much of the list's top lies under something else. */
  top?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Browsers refresh whole pages only: here a part of a page is pulled. */
export function PullArea({ top, style, children, refreshing, onRefresh }: PullAreaProps) {
  const { pull, status } = usePull({ refreshing, onRefresh });
  const area = useRef<HostInstance>(null);
  useEffect(() => {
    const element = area.current as unknown as HTMLElement;
    return pullInBrowser(element, () => element.lastElementChild?.firstElementChild ?? null, pull);
  }, [pull]);
  return (
    <PullLayers ref={area} offset={pull.offset} status={status} top={top} style={style}>
      {children}
    </PullLayers>
  );
}
