import { RichText } from '@/widgets/media/RichText';
import type { NativePageProps } from '../SimulatedArea';
import { essayOf } from './essays';

/** An article of a growth map in the host's web container. */
export const Essay = ({ params: { uid, linkUrl, url } }: NativePageProps) =>
  linkUrl || url ? null : <RichText html={essayOf(uid)} />;
