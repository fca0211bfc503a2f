/** The script of the upload tools' pages: uploads a goods picture by picture and reports the progress to the app. */
export const uploadScript = `<script>
const tell = (data) => postMessage({ data }, '*');
const at = (id) => document.getElementById(id);

const upload = async (from) => {
  const shop = document.querySelector('input[name=shop]:checked').value;
  const button = at('go');
  button.disabled = true;
  at('failure').textContent = '';
  const { ticket, gid, channel } = at('job').dataset;
  for (let step = from, total = from + 1; step < total; step += 1) {
    try {
      const answer = await fetch(at('job').dataset.server, {
        method: 'POST',
        body: JSON.stringify({ ticket, gid, channel: Number(channel), shop, step }),
      });
      if (!answer.ok) throw new Error(answer.status);
      const report = await answer.json();
      total = report.total;
      at('bar').value = report.done / total;
      at('told').textContent = '正在上传图片 ' + report.done + '/' + total;
    } catch {
      button.disabled = false;
      button.textContent = '继续上传';
      button.onclick = () => upload(step);
      at('failure').textContent = '网络中断，已上传的图片会保留';
      return;
    }
  }
  at('told').textContent = '上传成功：' + shop;
  button.hidden = true;
  tell({ distribution: 1 });
};
if (at('go')) at('go').onclick = () => upload(0);
for (const button of document.querySelectorAll('[data-tell]')) button.onclick = () => tell(JSON.parse(button.dataset.tell));
</script>`;
