import type { Point } from '@/engine';

/** A place on the screen by its design pixels from the upper left corner, 1280 × 720. */
export const onScreen = (x: number, y: number): Point => ({ x: x - 640, y: 360 - y });
