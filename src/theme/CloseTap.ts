import { Button, type PointerInput } from '@/engine';

/** Closes a dialog; a tap beside that means the same. */
export class CloseTap extends Button {
  tap(event: PointerInput): void {
    this._press(event);
  }
}
