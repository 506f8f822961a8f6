import { CanvasTextSystem, SystemRunner, Text, TextStyle, Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { KEPT_TEXTS, keepTexts } from './keepTexts';

class CountingDrawer extends CanvasTextSystem {
  drawn = 0;

  override getTexture(): Texture {
    this.drawn++;
    return new Texture();
  }
  override returnTexture(): void {}
}

test('a text that is shown again is drawn anew only after many others, or with a new graphics card', () => {
  const canvasText = new CountingDrawer({ resolution: 1 } as never);
  const contextChange = new SystemRunner('contextChange');
  keepTexts({ canvasText, runners: { contextChange } } as never);
  const style = new TextStyle();
  const visit = (text: string) => {
    const before = canvasText.drawn;
    // Two views share one key: the first release lowers the count from 2 to 1, the second puts the
    // text among the kept.
    const views = [0, 1].map(() => new Text({ text, style, resolution: 1 }));
    for (const view of views) {
      canvasText.getManagedTexture(view);
    }
    for (const view of views) {
      canvasText.decreaseReferenceCount(view.styleKey);
    }
    return canvasText.drawn - before;
  };

  expect([visit('关羽'), visit('关羽')]).toEqual([1, 0]);
  contextChange.emit();
  expect([visit('关羽'), visit('关羽')]).toEqual([1, 0]);
  // The last of these makes 301 kept texts, one above the limit, so the oldest is dropped.
  for (let other = 0; other < KEPT_TEXTS; other++) {
    visit(String(other));
  }
  expect(visit('关羽')).toBe(1);
});
