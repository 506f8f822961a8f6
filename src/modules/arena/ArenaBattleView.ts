import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, ease, Node, prefabRef, ref, ScrollView, stopTweens, tween } from '@/engine';
import { ArenaBattleItemView } from './ArenaBattleItemView';
import { ArenaTopBattleItemView } from './ArenaTopBattleItemView';
import type { ArenaView } from './ArenaView';
import { relativeTime } from './relativeTime';
import { type SharedDuel, shareDuel } from './shareDuel';

const IN_VIEW = 6;
const SLIDE = 0.25;

/** The board at the edge of the arena: the player's own fights, and those for the first places. */
export class ArenaBattleView extends UIView {
  _battlePrefab = prefabRef();
  _topBattlePrefab = prefabRef();

  private _container = ref(Node, 'container');
  private _own = ref(ScrollView, 'container/normal/content');
  private _top = ref(ScrollView, 'container/noontide/content');
  private _nobody = ref(Node, 'container/normal/empty');
  private _nodeShare = ref(Node, 'nodeShare');

  private _shared: SharedDuel | null = null;

  override onLoad(): void {
    super.onLoad();
    this._nodeShare.active = false;
  }

  override init(parent: ArenaView): void {
    this._slideIn();
    const battles = parent.battles.toSorted((one, other) => other.time - one.time);
    const topBattles = parent.topBattles.toSorted(
      (one, other) => other.start_time - one.start_time,
    );
    this._nobody.active = battles.length === 0;
    clear(this._own);
    clear(this._top);
    const rows = [
      ...topBattles.map((battle) => () => {
        addCopy(this._top.content, this._topBattlePrefab, ArenaTopBattleItemView).init(
          parent,
          battle,
          this,
        );
      }),
      ...battles.map((battle) => () => {
        addCopy(this._own.content, this._battlePrefab, ArenaBattleItemView).init(
          parent,
          battle,
          this,
        );
      }),
    ];
    fillInTurns(this, rows, IN_VIEW, (add) => add());
  }

  relativeTime(seconds: number): string {
    return relativeTime(seconds);
  }

  close(): void {
    this._nodeShare.active = false;
    this.node.active = false;
  }

  private _slideIn(): void {
    const { _container: container } = this;
    const edge = UIManager.instance.realWidth / 2;
    stopTweens(container);
    container.x = edge + container.width;
    tween(container).to(SLIDE, { x: edge }, ease.sineOut).start();
  }

  // Sharing

  askChannel(duel: SharedDuel): void {
    this._shared = duel;
    this._nodeShare.active = true;
  }

  onShare(_event: unknown, button: string): void {
    this.onShareClose();
    if (this._shared) {
      shareDuel(button, this._shared);
    }
  }

  onShareClose(): void {
    this._nodeShare.active = false;
  }
}

function clear({ content }: ScrollView): void {
  for (const entry of [...(content?.children ?? [])]) {
    entry.destroy();
  }
}
