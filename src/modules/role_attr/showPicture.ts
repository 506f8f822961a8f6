import type { Component, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Shows a picture that a table names. When it cannot be shown, the log says whose it was. */
export function showPicture(owner: Component, sprite: Sprite, picture: string): void {
  const log = (reason: string) => console.error(`${owner.constructor.name}--->${reason}`);
  showAsyncImage(sprite, picture, undefined, log);
}
