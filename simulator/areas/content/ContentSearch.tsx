import { RouteRow } from '../../phone/RouteRow';

/** From here the host leads to the app's ways to search. */
export function ContentSearch() {
  return (
    <>
      <RouteRow title="搜索全部内容" routeName="SearchHome" />
      <RouteRow title="搜索绘本" routeName="BookSearch" />
    </>
  );
}
