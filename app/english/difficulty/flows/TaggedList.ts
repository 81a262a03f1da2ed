import type { BaseController, Loaded } from '@/framework';
import { LoadedValue } from '@/framework';
import { isSame } from '@/framework/loading/isSame';
import { type Page, PagedList, type PagedRows, type PageRequest } from '@/widgets/lists/PagedList';
import {
  KnowledgeTagGroup,
  selectionIn,
  type TagFilter,
  type TagSelection,
  toFilter,
} from '../records/KnowledgeTagGroup';

/** Everything that a page shows of it. */
export interface ShownTaggedList<Row> {
  /** Of the tags: without them there is no list. */
  status: Loaded<unknown>['status'];
  groups: KnowledgeTagGroup[];
  selection: TagSelection;
  paged: PagedRows<Row>;
}

interface TaggedListOptions<Row> {
  loadTags: () => Promise<{ data?: { items?: object[] | null } | null }>;
  load: (filter: TagFilter, request: PageRequest) => Promise<Page<Row>>;
  limit: number;
  show: (shown: Partial<ShownTaggedList<Row>>) => void;
}

/** A list that rows of tags narrow. The tags come first; then the list loads with those that are in force at first. */
export class TaggedList<Row> {
  readonly rows: PagedList<Row>;
  /** None before the tags are known. */
  private selection: TagSelection | undefined;
  private readonly tags: LoadedValue<KnowledgeTagGroup[]>;

  constructor(
    page: BaseController,
    private readonly options: TaggedListOptions<Row>,
  ) {
    const { loadTags, load, limit, show } = options;
    this.rows = new PagedList(page, {
      load: (request) => load(toFilter(this.selection ?? {}), request),
      limit,
      show: (paged) => show({ paged }),
    });
    this.tags = new LoadedValue(page, {
      load: async () => KnowledgeTagGroup.entitysWithArray((await loadTags()).data?.items),
      show: ({ value: groups = [], status }) => {
        show({ status, groups });
        if (status !== 'ready') return;
        // Read again, the tags leave the list as the parent has narrowed it.
        const selection = selectionIn(groups, this.selection);
        if (!isSame(selection, this.selection)) this.choose(selection);
      },
    });
  }

  /** Also what is chosen already is asked for anew. */
  readonly choose = (selection: TagSelection): void => {
    this.selection = selection;
    this.options.show({ selection });
    this.rows.reload();
  };

  readonly reload = (): void => this.tags.reload();
}
