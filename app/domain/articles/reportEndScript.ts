export const REACHED_END = 'bottom';

/** Some pages only fill themselves after they were loaded. */
const FILLED_AFTER_MS = 3000;

/**
 * Tells when the end of the page has come into sight. What fits into the window is seen without scrolling, and a page can
 * grow while its pictures load. An iPhone runs this before they have come: who scrolls to the end by then has read it.
 */
export const reportEndScript = `(function () {
  function report() {
    var page = document.documentElement;
    var top = window.pageYOffset || page.scrollTop;
    var visible = window.innerHeight || page.clientHeight;
    var isEnd = top + visible >= page.scrollHeight - 100;
    window.ReactNativeWebView.postMessage(isEnd ? '${REACHED_END}' : 'not_bottom');
  }
  function begin() {
    setTimeout(report, ${FILLED_AFTER_MS});
    window.addEventListener('resize', report);
  }
  window.addEventListener('scroll', report);
  if (document.readyState === 'complete') begin();
  else window.addEventListener('load', begin);
})(); true;`;
