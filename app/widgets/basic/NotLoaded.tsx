import { useContext } from 'react';
import { RefusalContext } from '@/framework/screen/PageShown';
import { Notice } from './Notice';

interface NotLoadedProps {
  text?: string;
  onPress?: () => void;
}

/** Stands for a part of the page that could not be loaded, also while that is tried again after a press. */
export function NotLoaded({ text = '有些内容没有加载出来', onPress }: NotLoadedProps) {
  const { refusal } = useContext(RefusalContext);
  return <Notice text={[...new Set([text, refusal])].filter(Boolean).join('\n')} action="重新加载" onPress={onPress} />;
}
