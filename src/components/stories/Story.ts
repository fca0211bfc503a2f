import type { ReactNode } from 'react';

/** A component in the catalogue. Each file beside this one exports `stories: Story[]`. */
export interface Story {
  title: string;
  render: () => ReactNode;
}
