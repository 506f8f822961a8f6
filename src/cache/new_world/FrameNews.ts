import { UpdateManager } from '@/core/manager/UpdateManager';
import { guard } from '@/engine';

/**
 * Collects the server's news between two frames, so that screens are informed once a frame about
 * each kind. A war can bring a thousand messages a second.
 */
export class FrameNews<Kind> {
  private readonly _due = new Map<Kind, () => void>();

  /**
   * Schedules an announcement for the next frame. It replaces an earlier one of the same kind, but
   * keeps its place in the order.
   */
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
