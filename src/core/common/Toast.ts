import { Duration, Position, ToastColor, ToastType } from '@/core/enum/ToastEnum';
import { ToastObject } from './ToastObject';

/** Shows a text for a while at one place of the screen, beside the queue of the toast lines. */
export class Toast {
  static readonly Duration = Duration;
  static readonly Position = Position;
  static readonly ToastColor = ToastColor;
  static readonly ToastType = ToastType;

  /** The one shown last. */
  static toastObj: ToastObject | null = null;

  static ShowText(
    text: string,
    duration: Duration,
    type: ToastType,
    pos: Position,
    color: ToastColor,
  ): void {
    const toast = new ToastObject(text, duration, type, color);
    toast.setPosition(pos, 0, 0);
    toast.show();
    Toast.toastObj = toast;
  }
}
