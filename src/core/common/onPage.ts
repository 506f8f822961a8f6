import type { Point } from '@/engine';

/** The middle of a tab's page lies so far below that of the screen. */
export const BELOW = 50;

/** A place on a tab's page by its design pixels from the upper left corner of the screen, 1280 × 720. */
export const onPage = (x: number, y: number): Point => ({ x: x - 640, y: 360 + BELOW - y });
