import type { ReactNode } from 'react';

/** Contains a screen. While another one covers it, the keyboard passes it by; then the focus returns to where it was. */
export type ScreenCover = (props: { children: ReactNode }) => ReactNode;
