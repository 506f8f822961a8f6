/*
 * Builds one line of coloured text from a cup fight: winner, loser and the stage it was fought in.
 * init() also keeps the report id and the kind of cup, which onPlay() needs to choose how the
 * fight is shown.
 */
import { Account } from '@/cache/account/Account';
import { colored, nameMarkup } from '@/cache/chat/ChatMarkup';
import { UIView } from '@/core/common/UIView';
import { ChallengeTopTypeEnum as Stage } from '@/core/enum/ChallengeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { RichText, ref } from '@/engine';
import type { ChallengeBattleItem } from '@/network/protocol/ProtocolChallengeCup';
import { getText } from '@/utils/getText';

/**
 * Text keys by stage. It is partial, so a c_type without an entry leaves the stage blank in the
 * line instead of failing.
 */
const STAGES: Readonly<Partial<Record<number, string>>> = {
  [Stage.TOP_64]: 'dialog.challenge.battle.text3',
  [Stage.TOP_32]: 'dialog.challenge.battle.text4',
  [Stage.TOP_16]: 'dialog.challenge.battle.text5',
  [Stage.TOP_8]: 'dialog.challenge.battle.text6',
  [Stage.TOP_4]: 'dialog.challenge.battle.text7',
  [Stage.TOP_2]: 'dialog.challenge.battle.text8',
};

/** A fight of a cup in a line; a tap plays it. */
export class ChallengeBattleRowView extends UIView {
  private _text = ref(RichText, '');

  private _reportId = '';
  private _isNation = false;

  override init(_index: number, fight: ChallengeBattleItem, isNation: boolean): void {
    const { win_name, loser_name, c_type, general_report_id } = fight;
    this._reportId = general_report_id;
    this._isNation = isNation;
    const stage = STAGES[c_type];
    // An empty loser_name is replaced by a fixed text. Names go through nameMarkup before they are
    // coloured, as the line is rich text.
    this._text.text = [
      colored(nameMarkup(win_name), '#00ff6c'),
      colored(getText('dialog.challenge.battle.text9'), '#c9dfdb'),
      colored(nameMarkup(loser_name || getText('dialog.challenge.text51')), '#00ff6c'),
      '，',
      colored(stage ? getText(stage) : '', '#feffaa'),
      colored(getText('dialog.challenge.battle.text10'), '#00FF6C'),
    ].join('');
  }

  onPlay(): void {
    // Reports of a nation cup are played by the role's battle data, the others in a view of their
    // own that receives the id and this row.
    if (this._isNation) {
      Account.get().role.battle.showBattle(this._reportId);
    } else {
      UIManager.instance.open(ViewModule.ARENA_CHALLENGE_UI, this._reportId, this);
    }
  }
}
