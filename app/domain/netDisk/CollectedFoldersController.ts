import { EntranceContentController } from '../entrances/EntranceContentController';
import { NET_DISK_ENTRANCE } from './CollectedItem';

/** The folders of the net disk that the device shows, as the server writes them: to be sorted and taken out. */
export abstract class CollectedFoldersController<Params extends object> extends EntranceContentController<
  string,
  Params
> {
  protected override code = NET_DISK_ENTRANCE;

  protected override readRows(items: string[]): Promise<string[]> {
    return Promise.resolve(items);
  }

  protected override idOf(item: string): string {
    return item;
  }

  protected override findRows(items: string[]): string[] {
    return items;
  }
}
