/**
 * In a phone's web view the app sees the page's navigation. A frame in the browser has to report it, and must add no
 * entries to the browser's history, which the app's back button uses. The receiver is
 * `src/platform/webview/index.web.tsx`.
 */
export const frameScript = `<script>
if (parent !== window) {
  const tell = (message) => parent.postMessage(message, '*');
  window.ReactNativeWebView = { postMessage: tell };
  addEventListener('message', ({ source, data }) => {
    if (source === parent && data.script) new Function(data.script)();
  });
  addEventListener('click', (event) => {
    const link = event.target.closest('a[href]');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    tell({ frame: 'go', url: link.href });
  });
  tell({ frame: 'ready', title: document.title });
}
</script>`;
