import type { PageSound } from '@/framework/media/PageSound';
import { useSoundStatus } from '@/framework/media/useSoundStatus';
import { ImageView } from '@/widgets/basic/ImageView';

/** Shows what a press does to one of the page's sounds; pale while it loads. */
export function PlayPicture({ sound, item }: { sound: PageSound; item: string }) {
  const status = useSoundStatus(sound, item);
  const source = G_IMAGE(status === 'playing' ? 'record_note_icon_eval_pause.png' : 'record_note_icon_eval_play.png');
  return <ImageView source={source} style={{ width: 28, height: 28, opacity: status === 'loading' ? 0.4 : 1 }} />;
}
