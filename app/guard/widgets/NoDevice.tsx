import { failureText } from '@/framework';
import { NO_DEVICE } from '@/framework/http/Failure';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';

/** In place of a page about the family's device while it has none. */
export const NoDevice = () => (
  <Page>
    <Empty text={failureText(NO_DEVICE)} />
  </Page>
);
