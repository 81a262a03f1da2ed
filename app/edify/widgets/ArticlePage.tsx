import { ViewProps } from '@/framework';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { IntroPage, type PageMessage } from '@/widgets/media/IntroPage';
import { PageScrollView } from '@/widgets/tabs/tabPages';

interface ArticlePageProps {
  /** Nothing while it is loading. */
  html?: string;
  onWebPress?: (message: PageMessage) => void;
}

/** The tab that tells what a course is about. */
export const ArticlePage = ({ html, onWebPress }: ArticlePageProps) => (
  <PageScrollView style={{ backgroundColor: ViewProps.BG_COLOR_2 }}>
    {html === undefined ? (
      <LoadingCover />
    ) : (
      html !== '' && <IntroPage source={{ html }} initHeight={50} onPressItem={onWebPress} />
    )}
  </PageScrollView>
);
