/*
 * Shows who the player is and how his troop fares in the war, and takes the taps on the war bar.
 * Name, level, experience, head and country are written once on start; score, place, life,
 * automatic fight and gather button are redrawn together by _showWarInfo after any of seven
 * events. The buttons read the model afresh at each tap and keep no state here. WarBar supplies
 * the nodes under the names looked up below.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { NewWorldAutoFightEnum } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ProgressBar, ref, Sprite, setGrey, Toggle } from '@/engine';
import { expShare } from '@/modules/main_city/expShare';
import { MAX_LIFE } from '@/rules/newWorld';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';

/** Name and flag of each country, by id. */
const COUNTRIES = [
  ['tower.country.su', 'd696'],
  ['tower.country.wu', 'd698'],
  ['tower.country.wei', 'd697'],
] as const;

/** State of the player's troop in the war, in the upper left corner of the map. */
export class NewWorldLeftTopBar extends UIItem {
  private _icon = ref(Sprite, 'playerIcon/icon');
  private _expBar = ref(Sprite, 'playerMask/exp_bar');
  private _nameLb = ref(Label, 'nameLb');
  private _levelLb = ref(Label, 'levelLb');
  private _countrySp = ref(Sprite, 'countrySp');
  private _countryLb = ref(Label, 'countrySp/lb');
  private _scoreLb = ref(Label, 'scoreLb');
  private _whereLb = ref(Label, 'whereLb');
  private _cityLb = ref(Label, 'cityLb');
  private _blodddLb = ref(Label, 'blodddLb');
  private _pg = ref(ProgressBar, 'pg');
  private _tog = ref(Toggle, 'tog');
  /**
   * Two copies of the gather button lie in the same place, and exactly one of them is active after
   * each redraw. The second is greyed once on start, so a change needs no recolouring.
   */
  private _cropNode0 = ref(Node, 'cropNode0');
  private _cropNode1 = ref(Node, 'cropNode1');

  override start(): void {
    const { accName, master } = Account.get().role;
    this._nameLb.text = accName;
    this._levelLb.text = `${getText('playerinfo.accname')}:${master.level}`;
    this._expBar.fill = expShare(master);
    this._showHead();
    this._showCountry();
    setGrey(this._cropNode1, true);
    this._showWarInfo();
    this._listen();
  }

  /** Updates once a frame, since hundreds of fights can be announced at once. */
  private _listen(): void {
    // All events share this one deferred redraw, which reads the model only when it runs and so
    // shows the latest state.
    const update = () => this.soon(this._showWarInfo);
    this.on(EventEnum.NEW_WORLD_MOVE_STATUS, update);
    this.on(EventEnum.NEW_WORLD_MOVE_CITY_UPDATE, update);
    this.on(EventEnum.NEW_WORLD_DEFENSE_RETURN, update);
    this.on(EventEnum.NEW_WORLD_ATTACK_RETURN, update);
    this.on(EventEnum.NEW_WORLD_ATTACK_WALL, update);
    this.on(EventEnum.NEW_WORLD_AUTO_FIGHT_STATE, update);
    this.on(EventEnum.NEW_WORLD_SET_ASSEMBLE, update);
  }

  private _showHead(): void {
    const { imgType, imgId } = Account.get().role.master;
    const picture = Formula.generalIcon(imgType, imgId);
    // Without a picture for the type and id the icon keeps what it has.
    if (picture) {
      showAsyncImage(this._icon, picture);
    }
  }

  private _showCountry(): void {
    // Ids start at 1. A country id of 0 reads index -1, gets the empty list and leaves flag and
    // label untouched.
    const [name, flag] = COUNTRIES[Account.get().role.countryId - 1] ?? [];
    if (name) {
      this._countryLb.text = getText(name);
      showAsyncImage(this._countrySp, `${VexaPath.UI}arena/${flag}`);
    }
  }

  private _showWarInfo(): void {
    const { newWorld } = Account.get().role;
    const { curIntegral, curCityId, curlife, isAutoFight, assembleCityId } = newWorld;
    // Marching goes before both texts of a stay, so idle is shown only for a troop that stands
    // still.
    const stay = newWorld.isIdle ? 'newWorld.troop.idle' : 'newWorld.troop.in';
    this._scoreLb.text = curIntegral;
    this._whereLb.text = getText(newWorld.isMarching ? 'newWorld.troop.bound' : stay);
    this._cityLb.text = StaticData.instance.redLandMap.cityMap.get(curCityId)?.name ?? '';
    this._blodddLb.text = `${curlife}/${MAX_LIFE}`;
    // A life of 12 out of 20 fills the bar to 0.6.
    this._pg.progress = curlife / MAX_LIFE;
    this._tog.setSilently(isAutoFight);
    this._cropNode0.active = assembleCityId > 0;
    this._cropNode1.active = !this._cropNode0.active;
  }

  // Buttons

  onHead(): void {
    UIManager.instance.open(ViewModule.ROLE_ATTR_VIEW);
  }

  onCheck(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_RANK_REWARD_VIEW);
  }

  onGo(): void {
    showCity(Account.get().role.newWorld.curCityId);
  }

  onGather(): void {
    const { assembleCityId } = Account.get().role.newWorld;
    if (assembleCityId) {
      showCity(assembleCityId);
    } else {
      warn('newworld.tip.26');
    }
  }

  /**
   * Sets the switch back to the present state until the model has decided, as it may ask the player
   * first.
   */
  onAutoFight(): void {
    const { newWorld, legion } = Account.get().role;
    // The tap has already turned the switch, so the wish must be read before the next line sets it
    // back.
    const isOn = this._tog.isChecked;
    this._tog.setSilently(newWorld.isAutoFight);
    // Stopping comes before the question of the legion, so a fight under way can be ended without
    // belonging to one.
    if (newWorld.isAutoFight) {
      newWorld.cancelAutoMask();
    } else if (!legion.isInLegion) {
      inform('bug.other25');
    } else {
      newWorld.autoFight(isOn, NewWorldAutoFightEnum.NEW_WORLD);
    }
  }
}

/**
 * Moves the map to a city; nothing happens while the map is not open.
 */
function showCity(cityId: number): void {
  UIManager.instance.getView(ViewModule.NEW_WORLD_VIEW)?.moveToCity(cityId);
}
