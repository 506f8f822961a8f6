/*
 * Shows a resource point and lets the corps that holds it harvest or give it up, and others attack
 * it. The panel needs two answers, the state of the area and the harvests already taken, and
 * _refresh draws nothing until both are there, in whichever order they come. Successful actions
 * change these stored answers directly and redraw, without asking for them again.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { WorldObjectType } from '@/core/enum/WorldEnum';
import { ref, Sprite, withCommas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { yieldOfPoint } from '@/rules/worldResources';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { postOf } from './postOf';
import { WorldAreaPanel } from './WorldAreaPanel';

/**
 * Numbers of the nodes btn_1 to btn_3. They differ from those in the city's panel, where attacking
 * is 4.
 */
const [GAIN, GIVE_UP, ATTACK] = [1, 2, 3];
/** Rows that only a city's panel has. */
const UNUSED = [4, 5];
/** Points of lower bands belong to beginners. */
const PEACEFUL_LEVEL = 20;
/** Products of a point, by the key of its name. */
const GOODS: Partial<Record<number, string>> = {
  [WorldObjectType.FARMLAND]: 'build.panel.text8',
  [WorldObjectType.SILVER]: 'dialog.challenge.text30',
};

/** The panel of farmland or a silver mine: the corps that holds it takes its yield, others fight for it. */
export class WorldAreaRes extends WorldAreaPanel {
  /** The paintings of farmland and of a mine. */
  _pictures: readonly string[] = [];

  private _picture = ref(Sprite, 'bg/view/picture');
  private _benifitData: Answers['S_2_C_LOAD_RES_BENEFIT_INFO'] | null = null;

  /**
   * The base class only shows the place here and sends its requests in start, so listening after
   * super.onLoad is early enough.
   */
  override onLoad(): void {
    super.onLoad();
    this._wire(GAIN, 'world.resGains', this._gain);
    this._wire(GIVE_UP, 'world.resAbandon', this._giveUp);
    // Inherited, and passed unbound like the others: _wire hands over the panel as the target.
    this._wire(ATTACK, 'world.attack', this._declareBattle);
    this.hear(Protocol.S_2_C_WORLD_AREA_INFO, this._onAreaInfo);
    this.hear(Protocol.S_2_C_LOAD_RES_BENEFIT_INFO, this._onBenefitInfo);
    this.hear(Protocol.S_2_C_GAIN_WORLD_RES_BENEFIT, this._onGained);
    this.hear(Protocol.S_2_C_GIVEUP_WORLD_RES, this._onGivenUp);
  }

  /** Whichever answer comes last completes the panel. */
  protected override _load(): void {
    this.watch(Protocol.C_2_S_WORLD_AREA_INFO, this._place);
    this.watch(Protocol.C_2_S_LOAD_RES_BENEFIT_INFO, this._place);
  }

  protected override _showPlace(): void {
    super._showPlace();
    // Makes _refresh wait for a new answer about the harvests.
    this._benifitData = null;
    // No button shows before both answers are in. Those in UNUSED stay hidden for good, as
    // _refresh only touches the first three.
    for (const button of [GAIN, GIVE_UP, ATTACK, ...UNUSED]) {
      this._setButton(button, false);
    }
    const { type } = this._jsonData;
    // The paintings must follow the order of the types: FARMLAND takes index 0, the type numbered
    // one higher takes index 1.
    showAsyncImage(this._picture, this._pictures[type - WorldObjectType.FARMLAND]);
  }

  private get _place(): { world_area_id: number } {
    return { world_area_id: this._jsonData.ident };
  }

  // Display

  private _refresh(): void {
    const { _data: data, _benifitData: benefit, _jsonData: row } = this;
    if (!data || !benefit) {
      return;
    }
    const { types } = StaticData.instance;
    const { isMember, isLeader, holds } = postOf(data.legion_id);
    const { positionId } = Account.get().role.crops;
    // The player's position in the corps sets how often he may harvest; without a matching row it
    // is 0 and harvesting stays off.
    const allowed = types.getTypesByKeyAndIdent('Position', positionId)?.harvestCount ?? 0;
    // With 3 allowed and 1 taken, 2 are left and the row reads 2/3. At 0 the button goes off but
    // the row stays; below 0 the row is hidden too.
    const left = allowed - benefit.cur_gain_nums;
    // Level 20 is still peaceful, 21 can be fought for.
    const isFree = row.initCountryType === COUNTRY_TYPE.NEUTRAL && row.maxLevel > PEACEFUL_LEVEL;

    // Harvesting and giving up are shown to everyone and merely turned off. Attacking appears only
    // for leaders at a free point, and is off while their own corps holds it.
    this._setButton(GAIN, true, holds && left > 0);
    this._setButton(GIVE_UP, true, holds && isLeader);
    this._setButton(ATTACK, isMember && isLeader && isFree, !holds);
    this._alignButtons(GAIN, GIVE_UP, ATTACK);

    const country = types.getCountryTypeById(row.initCountryType)?.name ?? '';
    const note = data.legion_id === 0 ? getText('world.resYieldExt') : '';
    // The length decides, not the name itself, because _onGivenUp sets only the length to 0 and
    // leaves the old name in place.
    this._showInfo([
      ['world.SubordinateForces', data.legion_name_len > 0 ? data.legion_name : country],
      ['world.resYield', withCommas(yieldOfPoint(row, data.legion_lvl)) + note],
      ['world.openCondition', row.moveCondition],
      holds && left >= 0 ? ['world.gainCounts', `${left}/${allowed}`] : null,
    ]);
  }

  // Buttons

  private _gain(): void {
    ask(Protocol.C_2_S_GAIN_WORLD_RES_BENEFIT, this._place, Protocol.S_2_C_GAIN_WORLD_RES_BENEFIT);
  }

  private _giveUp(): void {
    ask(Protocol.C_2_S_GIVEUP_WORLD_RES, this._place, Protocol.S_2_C_GIVEUP_WORLD_RES);
  }

  // Answers

  private _onAreaInfo(info: Answers['S_2_C_WORLD_AREA_INFO']): void {
    this._data = info;
    this._refresh();
  }

  private _onBenefitInfo(info: Answers['S_2_C_LOAD_RES_BENEFIT_INFO']): void {
    this._benifitData = info;
    this._refresh();
  }

  private _onGained(answer: Answers['S_2_C_GAIN_WORLD_RES_BENEFIT']): void {
    if (answer.ret !== 0) {
      warn('world.res.extra.text_1');
      return;
    }
    if (this._benifitData) {
      // Counted here instead of loading again; when the last harvest is used, the redraw turns the
      // button off.
      this._benifitData.cur_gain_nums++;
      this._refresh();
    }
    // Goes by the type in the answer. One without an entry in GOODS brings no message, though the
    // harvest has been counted.
    const goods = GOODS[answer.area_type];
    if (goods) {
      const text = `${getText('notice.get')}${getText(goods)}*${answer.gain_benefit}`;
      informOf(text);
    }
  }

  private _onGivenUp({ ret }: Answers['S_2_C_GIVEUP_WORLD_RES']): void {
    if (ret === 0 && this._data) {
      // Leaves the point as one without a corps: the redraw shows the country in place of the
      // corps, the yield at corps level 0, and the note beside it.
      Object.assign(this._data, { legion_id: 0, legion_lvl: 0, legion_name_len: 0 });
      this._refresh();
      // The map below still shows the flag.
      Account.get().role.world.load();
    }
  }
}
