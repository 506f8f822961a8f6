import { GeneralFigure } from '@/core/common/GeneralFigure';
import { stopTweens, tween } from '@/engine';

/** Seat at the fire with its member. */
export class TeamFigure extends GeneralFigure {
  /** @param head of the one who sits there; without one the seat is free */
  showMember(head: string | undefined): void {
    if (head) {
      this.show(head);
    }
    stopTweens(this.node);
    tween(this.node)
      .to(0.25, { opacity: head ? 255 : 0 })
      .start();
  }
}
