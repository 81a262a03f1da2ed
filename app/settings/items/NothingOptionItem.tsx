import type { ReactNode } from 'react';
import { Empty } from '@/widgets/basic/Empty';
import type { NothingOption } from '../options/NothingOption';
import { BaseOptionItem } from './BaseOptionItem';

/** Says on the ground of the page that there is nothing yet. */
export class NothingOptionItem extends BaseOptionItem<NothingOption> {
  renderOption({ text, picture, action }: NothingOption): ReactNode {
    return <Empty text={text} picture={picture} action={action} onPress={() => this.notifyMutualProduced()} />;
  }
}
