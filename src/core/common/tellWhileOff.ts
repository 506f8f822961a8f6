import type { Button } from '@/engine';

/** A tap on a button that has to wait says what for. */
export function tellWhileOff(button: Button, tell: () => void): void {
  button.node.on('touch-end', () => {
    if (!button.interactable) {
      tell();
    }
  });
}
