import { getUserApi } from '@/framework/http/addresses';
import type { TemplateValues } from '@/framework/http/fillTemplate';
import type { QueryParams } from '@/framework/utils/queryString';

/** The version of the answers that this app understands. */
const VERSION = { v: 1 };

/** The address of an English call. What the caller adds to the query wins. */
export const englishAddress = <T extends string>(
  template: T,
  values?: TemplateValues<T>,
  ...queries: (QueryParams | undefined)[]
): Promise<string> => getUserApi(template, values, Object.assign({}, VERSION, ...queries));
