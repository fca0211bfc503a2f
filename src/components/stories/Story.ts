import type { ReactNode } from 'react';

/** One piece of the kit as the catalogue shows it. Each file beside this one exports `stories: Story[]`. */
export interface Story {
  title: string;
  render: () => ReactNode;
}
