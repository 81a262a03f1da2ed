/**
 * Makes a page post `{"type": "setHeight", "height": ...}` when its height is known, and whenever it changes. One that
 * would be as high as its view becomes as high as its content.
 */
export const WEBVIEW_HEIGHT_SCRIPT = `(function () {
  var style = document.createElement('style');
  style.textContent = 'html, body { height: auto !important; min-height: 0 !important; }';
  document.documentElement.appendChild(style);
  var reported = 0;
  function report() {
    var height = Math.ceil(document.documentElement.getBoundingClientRect().height);
    if (height === reported) return;
    reported = height;
    window.ReactNativeWebView.postMessage(JSON.stringify({ type: 'setHeight', height: height }));
  }
  report();
  window.addEventListener('load', report);
  if (window.ResizeObserver) new ResizeObserver(report).observe(document.documentElement);
})(); true;`;
