import { Draft } from './Draft';

type Ids = readonly (number | string)[];

/**
 * What was written about chosen goods or pieces. People go back to choose one more: it returns as long as one is the same.
 * It is always forgotten soon, also where no one has gone back: later, the same goods may be for another customer.
 */
export class ChoiceDraft<Content extends object> extends Draft<Content> {
  protected override leftAt = Date.now();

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
    return chosen.some((id) => this.chosen.includes(id)) ? (content as unknown as Content) : undefined;
  }

  override write(content: Content | undefined): void {
    this.leftAt = Date.now();
    super.write(content && { ...content, chosen: this.chosen });
  }
}
