/** An XMLHttpRequest that stays in this process: the window's own would leave it. */
export class RequestToSandbox {
  /** So many are lost on their way. */
  static lost = 0;
  upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {};
  status = 0;
  onload?: () => void;
  onerror?: () => void;
  onloadend?: () => void;
  private url = '';

  open(_method: string, url: string): void {
    this.url = url;
  }

  async send(form: FormData): Promise<void> {
    const given = new Response(form);
    const body = await given.arrayBuffer();
    this.upload.onprogress?.({ loaded: 1, total: 2 });
    if (RequestToSandbox.lost > 0) {
      RequestToSandbox.lost -= 1;
      this.onerror?.();
    } else {
      const answer = await fetch(this.url, { method: 'POST', headers: given.headers, body });
      this.status = answer.status;
      this.onload?.();
    }
    this.onloadend?.();
  }

  abort(): void {}
}
