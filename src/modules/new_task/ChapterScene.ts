/*
 * Plays the entrance of a scene whose parts begin transparent, enlarged or flat, holds it, then
 * fades the whole node and destroys it, so its creator has nothing to remove.
 */
import { holdAnnouncements } from '@/core/common/announce';
import { Component, ease, Node, ref, tween } from '@/engine';

/** Seconds of the entrance, of the pause and of the exit. */
const [ENTRANCE_TIME, SHOWN_TIME, EXIT_TIME] = [0.6, 1.3, 0.3];

/** The moves of `openChapter`. */
export class ChapterScene extends Component {
  private _dim = ref(Node, 'dim');
  private _sight = ref(Node, 'sight');
  private _ink = ref(Node, 'ink');
  private _name = ref(Node, 'name');

  override start(): void {
    // Announcements are held for the whole run: 0.6 + 1.3 + 0.3 = 2.2 seconds.
    holdAnnouncements(ENTRANCE_TIME + SHOWN_TIME + EXIT_TIME);
    tween(this._dim).to(0.2, { opacity: 255 }).start();
    tween(this._sight).delay(0.1).to(0.3, { scale: 1, opacity: 255 }, ease.backOut).start();
    tween(this._ink).delay(0.2).to(0.25, { scaleX: 1 }, ease.sineOut).start();
    // The last move ends at 0.42 + 0.18 = 0.6 seconds, which is `ENTRANCE_TIME`.
    tween(this._name).delay(0.42).to(0.18, { scale: 1, opacity: 255 }, ease.sineIn).start();
    tween(this.node)
      .delay(ENTRANCE_TIME + SHOWN_TIME)
      .to(EXIT_TIME, { opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  }
}
