import { Competition } from '@/cache/competition/Competition';
import { View } from '@/core/common/View';
import { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref } from '@/engine';
import type { SimplePlayerData } from '@/network/protocol/ProtocolCompetition';
import type { KitPath } from '@/theme/kit';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { BracketStage, type Fighter } from './BracketStage';
import { CompetitionUtil, isOut, isOwn } from './CompetitionUtil';

/** A part of the bracket, whose last fight is held on the platform in the middle. */
export abstract class BracketView extends View {
  /** Backgrounds of a name, and of the player's own. */
  _normalNameIcon: KitPath = 'ui/kit/plate';
  _selfNameIcon: KitPath = 'ui/kit/goldTag';
  /** Signs of a fight, and of the one that is open for cheering. */
  _normalFightIcon: KitPath = 'ui/kit/rounds/bronze';
  _cheerFightIcon: KitPath = 'ui/kit/rounds/red';

  protected _winner = ref(Node, 'center');
  protected _cheer = ref(Node, 'cheer');
  private _stage = ref(BracketStage, 'stage');

  /** The fight that is shown on the platform. */
  private _shown = 1;

  /** The place of the last fight. */
  protected abstract get _root(): number;
  /** Number of rows with fights. */
  protected abstract readonly _rows: number;

  override start(): void {
    this.refresh();
  }

  refresh(): void {
    CompetitionUtil.refreshCenter(this._winner, this._root);
    this._shown = this._greatestFight();
    this._stage.show(...[0, 1].map((side) => fighterAt(2 * this._shown + side)));
    const { status, isLocal } = Competition.instance;
    const isOver = status === CompetitionStatus.Close && !isLocal;
    const label = this._cheer.getComponentInChildren(Label);
    if (label) {
      label.text = getText(isOver ? 'dialog.heroStory.text1' : '4833');
    }
  }

  protected _refreshPlayer(node: Node, pos: number): void {
    CompetitionUtil.refreshPlayer(node, pos, this._normalNameIcon, this._selfNameIcon);
  }

  protected _refreshFight(node: Node, pos: number): void {
    CompetitionUtil.refreshFightBtn(node, pos, this._normalFightIcon, this._cheerFightIcon);
  }

  /** The last fight whose players are known; of several the player's own, or the one that all talk about. */
  private _greatestFight(): number {
    for (let row = 0; row < this._rows; row++) {
      const first = this._root << row;
      const fights = Array.from({ length: 1 << row }, (_, index) => first + index);
      const known = fights.filter((pos) => playersOf(pos).length === 2);
      const own = known.find((pos) => playersOf(pos).some(isOwn));
      const open = known.find((pos) => playersOf(pos).some(({ cheerNum }) => cheerNum >= 0));
      const best = own ?? open ?? known.find((pos) => !playersOf(pos).some(isOut)) ?? known[0];
      if (best) {
        return best;
      }
    }
    return this._root;
  }

  /** The last fight or, before anybody has got there, the one on the platform. */
  onCenter(): void {
    const hasPlayers = playersOf(this._root).length > 0;
    Competition.instance.fightPairReq(hasPlayers ? this._root : this._shown);
  }

  onCheer(): void {
    const { status, isLocal, msg } = Competition.instance;
    if (status !== CompetitionStatus.Close) {
      msg.cheerPairReq();
    } else if (isLocal) {
      warn('dialog.competition.text143');
    } else {
      UIManager.instance.open(ViewModule.COMPETITION_HERO_STORY_VIEW);
    }
  }
}

const playerAt = (pos: number): SimplePlayerData | null =>
  Competition.instance.getPlayerInTree(pos)?.data ?? null;

const playersOf = (fight: number): SimplePlayerData[] =>
  [2 * fight, 2 * fight + 1].map(playerAt).filter((player) => player !== null);

function fighterAt(pos: number): Fighter | null {
  const player = playerAt(pos);
  return player && { player, isOwn: isOwn(player), isOut: isOut(player) };
}
