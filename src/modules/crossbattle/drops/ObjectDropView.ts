import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { EventEnum } from '@/core/enum/EventEnum';
import type { Answers } from '@/network/protocol/Protocol';
import { DropView } from './DropView';

type Drops = Answers['S_2_C_CROSSBATTLE_DROP_ACK'];

/** A window that shows what has fallen at one object. */
export abstract class ObjectDropView extends DropView {
  private _index = 0;

  /** @param index of the object */
  override init(index: number): void {
    this._index = index;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROSSBATTLE_ON_DROP, this._onDrop);
    this.onStale(this._ask);
  }

  override start(): void {
    super.start();
    this._ask();
  }

  /** May come twice. */
  protected abstract _show(answer: Drops): void;

  private _ask(): void {
    CrossBattle.instance.msg.dropReq(this._index);
  }

  /** Answers to other screens may still be on their way. A refusal, which need not name its target, shows no flags. */
  private _onDrop(answer: Drops): void {
    if (answer.err_code !== 0 || answer.mark === this._index) {
      this._show({ ...answer, mark: this._index });
    }
  }
}
