/*
 * Stands in for the scanner with a row for each of three barcodes: a known book, one being
 * recorded and one that is unknown. Pressing a row closes the scanner and opens the page that fits
 * the purpose in params.type.
 */
import { findEntry } from '@/framework/entry/knownRoutes';
import { HostRow } from '../../phone/HostRow';
import { useSimulator } from '../../phone/SimulatorContext';
import type { NativePageProps } from '../SimulatedArea';
import { COMING_ISBN, UNKNOWN_ISBN } from './answerBookEntry';
import { booksOf } from './catalogue';

const FOR_BOOKS = ['bookrackReadBook', 'applyInputBook'];

/** The host's scanner, with some books lying on the table. */
export function BookScanner({ params, close }: NativePageProps) {
  // The hook has to run before the early return, so that each render calls the same hooks.
  const { phone, world } = useSimulator();
  if (!FOR_BOOKS.includes(String(params.type))) return null;
  const [known] = booksOf(world);
  const barcodes = [
    [`《${known!.title}》`, known!.isbn],
    ['《会飞的外婆》，正在录制', COMING_ISBN],
    ['一本没人见过的绘本', UNKNOWN_ISBN],
  ] as const;
  const open = (isbnCode: string) => {
    close();
    const routeName = params.type === 'applyInputBook' ? 'BookApplyInput' : 'BookrackIsbnResult';
    phone.openEntry(findEntry(routeName) ?? '', routeName, { isbnCode });
  };
  return barcodes.map(([title, isbn]) => <HostRow key={isbn} title={title} onPress={() => open(isbn)} />);
}
