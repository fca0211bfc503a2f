import type { ComponentType, ReactNode } from 'react';

/** Holds a screen. While another one covers it, neither the keyboard nor a screen reader gets there. */
export type ScreenCover = ComponentType<{ isCovered: boolean; children: ReactNode }>;
