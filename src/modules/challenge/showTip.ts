import type { RichText } from '@/engine';

/** Shows a line over the foot of a cup's window, with its band; without a text both are hidden. */
export function showTip(tips: RichText, text: string): void {
  tips.text = text;
  tips.node.active = text !== '';
  if (tips.node.parent) {
    tips.node.parent.active = text !== '';
  }
}
