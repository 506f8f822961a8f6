import { UpdateManager } from '@/core/manager/UpdateManager';
import { guard } from '@/engine';

/**
 * Gathers what the server tells between two frames. Wars come with a thousand messages in a second; screens are told
 * of each kind of news once a frame.
 */
export class FrameNews<Kind> {
  private readonly _due = new Map<Kind, () => void>();

  /** Of several announcements of one kind the latest holds, in the place of the first. */
  tell(kind: Kind, announce: () => void): void {
    if (!this._due.size) {
      UpdateManager.instance.registerFrameUpdate(1, () => this._announce());
    }
    this._due.set(kind, announce);
  }

  private _announce(): void {
    const due = [...this._due.values()];
    this._due.clear();
    due.forEach(guard);
  }
}
