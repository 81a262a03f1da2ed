/** What the notice tells the app when it was scrolled to its end. */
export const REACHED_END = 'bottom';

/** So near to the end counts as its end, in pixels. */
const NEAR_END = 100;

/** Runs in the notice and reports how far it was read. */
export const reportEndScript = `
  window.addEventListener('scroll', function () {
    var page = document.documentElement;
    var offset = window.pageYOffset || page.scrollTop || document.body.scrollTop;
    var height = Math.max(page.scrollHeight, document.body.scrollHeight);
    var isAtEnd = offset + window.innerHeight >= height - ${NEAR_END};
    window.ReactNativeWebView.postMessage(isAtEnd ? '${REACHED_END}' : 'not_bottom');
  });
  true;
`;
