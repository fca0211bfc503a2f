import { Draft } from './Draft';

const A_DAY = 24 * 3_600_000;

type Ids = readonly (number | string)[];

/**
 * What was written about chosen goods or pieces. People go back to choose one more: it returns as long as one is the same.
 * Another day, the same goods may be for another customer.
 */
export class ChoiceDraft<Content extends object> extends Draft<Content> {
  protected override keptUntil = Date.now() + A_DAY;

  constructor(
    form: string,
    private readonly chosen: Ids,
    empty: Content,
  ) {
    super(form, empty);
  }

  override read(): Content | undefined {
    const saved = super.read() as (Content & { chosen?: Ids }) | undefined;
    if (!saved) return undefined;
    const { chosen = this.chosen, ...content } = saved;
    if (chosen.some((id) => this.chosen.includes(id))) return content as unknown as Content;
    // It stays when this choice is sent without a word.
    this.text = undefined;
    return undefined;
  }

  override write(content: Content | undefined): void {
    // Chosen by mistake: what was written about others stays.
    if (this.text === undefined && JSON.stringify(content) === JSON.stringify(this.empty)) return;
    // The page may have been open since yesterday.
    if (this.keptUntil < Date.now()) this.keptUntil = Date.now() + A_DAY;
    super.write(content && { ...content, chosen: this.chosen });
  }
}
