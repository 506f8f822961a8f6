/*
 * Shows one side of a match and handles the robbing and cheering that start from it. refresh draws
 * the side from the player it is given and keeps him for the buttons; the user's own side of an
 * open match offers the robbery instead of the table of fights. The buttons recalculate the shared
 * Competition model, then either name what stands against the wish or open a question. The consent
 * goes through inThisRound, which refuses it if the round has moved on meanwhile.
 */
import { Competition } from '@/cache/competition/Competition';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { type CompetitionStatus, RoundStage } from '@/core/enum/CompetitionEnum';
import { instantiate, Label, Node, prefabRef, RichText, ref, Sprite, withCommas } from '@/engine';
import type { PlayerDetail } from '@/network/protocol/ProtocolCompetition';
import { priceOfCheer, robBonus, roundPlanOf } from '@/rules/competition';
import { KitSprite } from '@/theme/KitSprite';
import type { KitPath } from '@/theme/kit';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { nameWithServer } from './CompetitionUtil';
import { cheerQuestion } from './cheerQuestion';
import { faceOf } from './figures';
import { type RoundDetail, RoundNameItem } from './RoundNameItem';

const BADGES = 'ui/common/d/';
/** Width of the table of fights. */
const TABLE_WIDTH = 276;
/** Height of the fights without cheers below them. */
const ALONE_Y = -76;
const { GREEN, RED, TITLE_YELLOW } = ColorConfig;

const refuse = (key: string): void => inform(key);

/** Side of a match: the player, his fights, and the cheers for him. */
export class FightPairItem extends UIItem {
  /** A cell of the table. */
  _roundName = prefabRef();
  /** The disc of a drum that can be beaten, and of one that has been. */
  _canCheerSF: KitPath = 'ui/kit/rounds/red';
  _CheerdSF: KitPath = 'ui/kit/rounds/green';

  private _playerName = ref(Label, 'name');
  private _title = ref(Sprite, 'badge');
  private _head = ref(Sprite, 'head/icon');
  private _level = ref(Label, 'level');
  private _power = ref(Label, 'power');
  private _histroyScore = ref(RichText, 'history');
  private _bye = ref(Label, 'bye');
  private _roundBg = ref(Node, 'round_bg');
  private _cheerParent = ref(Node, 'cheer');
  private _cheerTips = ref(Node, 'cheer/tips');
  private _cheerNum = ref(Label, 'cheer/num');
  private _cheerdIcon = ref(KitSprite, 'cheer/cheer_disc');

  /** Whether he advances without a fight. */
  autoWin = false;
  /** The match is over. */
  private _result = false;
  /**
   * Set by a refresh with a player in place; while it is null, onRob and onCheer send nothing.
   */
  private _player: PlayerDetail | null = null;

  /** Stands on the right, where tips have to open to the left. */
  set rightItem(isRight: boolean) {
    if (isRight) {
      this._cheerTips.x = -Math.abs(this._cheerTips.x);
    }
  }

  /**
   * autoWin has to be set before the call, since badge, bye and table depend on it. A nameLen of 0
   * stands for an empty place: it gets blank values, and fights and cheers aren't touched.
   */
  refresh(player: PlayerDetail, result: boolean, deadStage: CompetitionStatus): void {
    const isThere = player.nameLen > 0;
    this._playerName.text = isThere ? nameWithServer(player.serverID, player.name) : '';
    this._level.text = String(isThere ? player.level : 0);
    this._power.text = isThere ? withCommas(player.power) : '0';
    const [wins, losses] = isThere ? [player.winHistory, player.loseHistory] : [0, 0];
    const won = StringUtil.rich(getText('dialog.competition.text64'), GREEN);
    const lost = StringUtil.rich(getText('dialog.competition.text66'), RED);
    this._histroyScore.text = `${wins}${won}    ${losses}${lost}`;
    const side = player.isAttacker ? 'd897_1' : 'd897_2';
    const badge = isThere && !this.autoWin ? side : 'd1220_1';
    showAsyncImage(this._title, BADGES + badge);
    this._bye.node.active = !isThere || this.autoWin;
    this._bye.text = getText(isThere ? 'competition.pair.bye' : 'competition.pair.nobody');
    if (isThere) {
      this._player = player;
      this._result = result;
      showAsyncImage(this._head, faceOf(player.name, player.serverID, player.country));
      this._showFights(player, deadStage);
      this._showCheers(player);
    }
  }

  private get _isOwn(): boolean {
    const player = this._player;
    return player !== null && Competition.instance.isSelf(player.accid, player.serverID);
  }

  // Fights

  private _showFights(player: PlayerDetail, deadStage: CompetitionStatus): void {
    const rob = this._roundBg.find('rob');
    const table = this._roundBg.find('round_layout');
    if (!rob || !table) {
      return;
    }
    // The own side of an undecided match has the robbery, any other the table, and a player who
    // advances without a fight neither.
    const canRob = this._isOwn && !this._result;
    rob.active = canRob && !this.autoWin;
    table.active = !canRob && !this.autoWin;
    if (table.active) {
      // A match that is over keeps the plan of deadStage, as the status of the competition may
      // have moved on since.
      this._fillTable(table, player, this._result ? deadStage : Competition.instance.status);
    }
  }

  private _fillTable(table: Node, player: PlayerDetail, stage: CompetitionStatus): void {
    const { isLocal, fightPair } = Competition.instance;
    const { setCount, roundStatus } = player;
    const { rounds } = roundPlanOf(isLocal !== 0, stage);
    const numbers = Array.from({ length: rounds }, (_, index) => index + 1);
    // The last set is in the lowest bit. With setCount 3 and roundStatus 6, binary 110, set 1 is
    // shifted by 2 and set 2 by 1, both giving 1 for won; set 3 gives 0 for lost. Sets not fought
    // yet get no cell, and reports are counted from 0, sets from 1.
    const results = numbers.slice(0, setCount).map((set): RoundDetail => {
      const isWon = ((roundStatus >> (setCount - set)) & 1) === 1;
      return {
        text: getText(`dialog.competition.text${isWon ? 64 : 66}`),
        color: isWon ? GREEN : RED,
        isBtn: true,
        report: fightPair?.battleReportId[set - 1],
      };
    });
    const cells: RoundDetail[] = [
      { text: getText('dialog.competition.text55') },
      ...numbers.map((number) => ({ text: String(number) })),
      { text: getText(`dialog.competition.text${27 - stage}`) },
      ...results,
    ];
    for (const detail of cells) {
      const cell = instantiate(this._roundName);
      // The heading and one cell for each round take up the width together: with 5 rounds a cell
      // is 276 / 6 = 46 wide.
      cell.width = TABLE_WIDTH / (rounds + 1);
      table.addChild(cell);
      cell.getComponent(RoundNameItem)?.refresh(detail);
    }
  }

  onRob(): void {
    const model = Competition.instance;
    model.cal();
    const { round, maxRound, roundStage, fightPair } = model;
    if (!this._player) {
      return;
    }
    // Only the side that doesn't attack can rob, only in the first or the last round, and only in
    // the phase ROB. The first condition that fails names the refusal.
    if (this._player.isAttacker) {
      refuse('dialog.competition.text138');
    } else if (round !== 1 && round !== maxRound) {
      refuse('dialog.competition.text142');
    } else if (roundStage !== RoundStage.ROB) {
      const isEarly = roundStage === RoundStage.READY;
      refuse(`dialog.competition.text${isEarly ? 137 : 139}`);
    } else {
      const levels = [fightPair?.firstPlayer, fightPair?.secondPlayer];
      // The higher attackLevel of the two sides decides the bonus; a missing one counts as 0.
      const bonus = robBonus(Math.max(...levels.map((one) => one?.attackLevel ?? 0)));
      const question = [
        StringUtil.rich(getText('dialog.competition.text140'), TITLE_YELLOW),
        StringUtil.rich(`${bonus}%`, RED),
        StringUtil.rich(getText('dialog.competition.text141'), TITLE_YELLOW),
      ];
      MessageBox.Show(
        question.join(''),
        '',
        inThisRound(() => {
          model.msg.robReq();
        }),
      );
    }
  }

  // Cheers

  private _showCheers({ cheerNum, accid, serverID }: PlayerDetail): void {
    // With a negative cheerNum the cheers are hidden, and the fights move to ALONE_Y.
    this._cheerParent.active = cheerNum >= 0;
    this._roundBg.y = cheerNum >= 0 ? this._roundBg.y : ALONE_Y;
    this._cheerNum.text = String(Math.max(0, cheerNum));
    const record = Competition.instance.roundCheerRecord();
    // The cheer of this round belongs to someone else, so the disc of this side stays as it is.
    if (record && (record.accid !== accid || record.serverID !== serverID)) {
      return;
    }
    if (record && Competition.instance.hasCheered(record.status)) {
      this._cheerdIcon.part = this._CheerdSF;
    } else if (!this._result) {
      this._cheerdIcon.part = this._canCheerSF;
    }
  }

  /** Shows or hides what cheering is good for. */
  onCheerNotice(): void {
    this._cheerTips.active = !this._cheerTips.active;
  }

  onCheer(): void {
    const model = Competition.instance;
    const player = this._player;
    model.cal();
    // No player gives null and no fault an empty text; both pass over the refusal, and the next
    // test tells them apart.
    const fault = player && this._cheerFault(player);
    if (fault) {
      refuse(fault);
    } else if (player) {
      MessageBox.Show(
        cheerQuestion(player.name),
        '',
        inThisRound(() => {
          model.msg.cheerReq(player);
        }),
      );
    }
  }

  /** The key of what is against a cheer now. */
  private _cheerFault({ accid, serverID }: PlayerDetail): string {
    const { roundStage, round, isLocal, points } = Competition.instance;
    const record = Competition.instance.roundCheerRecord();
    if (this._result) {
      return 'dialog.competition.text146';
    }
    if (roundStage === RoundStage.BATTLE || roundStage === RoundStage.NONE) {
      return 'dialog.competition.text145';
    }
    if (record && Competition.instance.hasCheered(record.status)) {
      return 'dialog.competition.text144';
    }
    // Even a record that hasCheered doesn't count yet binds the user to the player named in it.
    if (record && (record.accid !== accid || record.serverID !== serverID)) {
      return 'dialog.competition.dlg9';
    }
    // Local competitions take integral, others point. Points that haven't arrived count as 0.
    const owned = (isLocal ? points?.integral : points?.point) ?? 0;
    if (owned < priceOfCheer(isLocal !== 0, round)) {
      return `dialog.competition.text${isLocal ? 167 : 166}`;
    }
    return '';
  }
}

/** Limits the player's consent to this round and phase, as the next one has another price. */
function inThisRound(act: () => void): () => void {
  // Of the phases only BATTLE is told from the others: a question asked in READY may be answered
  // in ROB, but not once BATTLE has begun.
  const now = () => {
    const model = Competition.instance;
    model.cal();
    return [model.status, model.round, model.roundStage === RoundStage.BATTLE].join();
  };
  // Taken when the question opens; the returned function compares it with a fresh value at the
  // answer.
  const then = now();
  return () => (now() === then ? act() : refuse('competition.round.over'));
}
