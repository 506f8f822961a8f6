/*
 * Pages through the owned skins of a general, fills spare places with missing ones, and explains
 * the worn skin beside them. init has to run before onLoad, which draws the first page from the
 * lists that init reads. A page turn, a finished load or a changed skin redraws the whole page; an
 * update of the general redraws the details alone. The details rest on _current, which is set
 * while the places are drawn. The collection's bonuses are asked from the server and open in a
 * panel of their own.
 */
import { Account } from '@/cache/account/Account';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  instantiate,
  Label,
  Node,
  prefabRef,
  RichText,
  ref,
  Sprite,
  stopTweens,
  tween,
  withCommas,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import type { GeneralSkinData } from '@/static_data/GeneralSkinData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { StringUtil } from '@/utils/StringUtil';
import { armyOf } from './armyOf';
import { CollectionGeneralItem } from './CollectionGeneralItem';
import { isWorn } from './isWorn';

const PER_PAGE_NUM = 3;
/** Distance of two scrolls. */
const STEP = 285;
const VALUE = 0xffffb0;
const GAIN = 0x66ff33;
/** Seconds in which the tip comes and goes, and for which it stays. */
const FADE = 0.5;
const HOLD = 10;

/** The looks of a general, three to a page, and what the one that he wears does for him. */
export class CollectionGeneralUI extends UIView {
  _itemPrefab = prefabRef();

  private _name = ref(Label, 'midBar/name');
  private _desc = ref(Label, 'midBar/desc');
  private _leader = ref(RichText, 'statusNode/leader');
  private _attack = ref(RichText, 'statusNode/attack');
  private _mental = ref(RichText, 'statusNode/mental');
  private _leaderInc = ref(RichText, 'statusNode/leaderInc');
  private _attackInc = ref(RichText, 'statusNode/attackInc');
  private _mentalInc = ref(RichText, 'statusNode/mentalInc');
  private _army = ref(RichText, 'statusNode/army');
  private _profess = ref(Label, 'statusNode/profess');
  private _skill = ref(Label, 'statusNode/skill');
  private _skillIcon = ref(Sprite, 'statusNode/skillIcon');
  private _tipsNode = ref(Node, 'tipsNode');
  private _tip = ref(Label, 'tipsNode/label');
  private _btnLeft = ref(Node, 'btnLeft');
  private _btnRight = ref(Node, 'btnRight');
  private _generalLayout = ref(Node, 'generalLayout');

  private _general: GeneralData | undefined;
  private _skins: readonly GeneralSkinData[] = [];
  /** Looks of his that the player has still to win. */
  private _missing: readonly GeneralSkinData[] = [];
  /**
   * Pages count from 1. A page count of 0, when no skin is owned, hides both arrows and makes
   * _turnTo refuse any page.
   */
  private _page = 1;
  private _pageCount = 0;
  /** The look that he wears, once its page has been seen. */
  private _current: GeneralSkinData | null = null;
  private _skillId = 0;
  private _items: CollectionGeneralItem[] = [];

  override init(generalId: number): void {
    const { general: roster } = Account.get().role;
    this._general = roster.getGeneralById(generalId);
    this._skins = roster.getSkinsByGeneralId(generalId);
    const { generalLinkCfg, generalSkin } = StaticData.instance;
    // Missing skins are looked up by the linked id, not by the id of the general himself, and
    // those in the roster are taken out.
    this._missing = generalSkin
      .getSkinsOf(generalLinkCfg.getLinkGeneralIdByGeneralId(generalId))
      .filter(({ ident }) => !roster.hasSkin(ident));
    // Missing skins do not count here: four owned skins make two pages, three make one, however
    // many are still to win.
    this._pageCount = Math.ceil(this._skins.length / PER_PAGE_NUM);
  }

  override onLoad(): void {
    super.onLoad();
    this._items = Array.from({ length: PER_PAGE_NUM }, (_, place) => {
      const node = instantiate(this._itemPrefab);
      // Places 0, 1 and 2 stand at -285, 0 and 285. The row is centred for three places; another
      // number per page needs another offset.
      node.x = (place - 1) * STEP;
      this._generalLayout.addChild(node);
      return node.getComponent(CollectionGeneralItem)!;
    });
    this._skill.node.on('touch-end', this._openSkill, this);
    this._skillIcon.node.on('touch-end', this._showTips, this);
    this.on(EventEnum.COLLECT_GENERAL_USE_SKIN, this._onSkinUsed);
    this.on(EventEnum.GENERAL_LOAD_FINISHED, this._showPage);
    this.on(EventEnum.GENERAL_UPDATE, this._showDetails);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SKIN_LIST, this._onBonus);
    this._showPage();
  }

  // Pages

  onLeft(): void {
    this._turnTo(this._page - 1);
  }

  onRight(): void {
    this._turnTo(this._page + 1);
  }

  private _turnTo(page: number): void {
    if (page >= 1 && page <= this._pageCount) {
      this._page = page;
      this._showPage();
    }
  }

  private _showPage(): void {
    this._btnLeft.active = this._page > 1;
    this._btnRight.active = this._page < this._pageCount;
    // Page 2 starts at index 3 of the owned skins.
    const first = (this._page - 1) * PER_PAGE_NUM;
    for (const [place, item] of this._items.entries()) {
      this._showItem(item, first + place);
    }
    // This comes after the places, because drawing them may set the _current that the details
    // read.
    this._showDetails();
  }

  private _showItem(item: CollectionGeneralItem, index: number): void {
    const { _general: general } = this;
    const skin = this._skins[index];
    item.showNone(!skin || !general);
    if (!skin || !general) {
      // Places past the owned skins go on into the missing ones: with two owned, index 2 shows
      // missing skin 0. Past the end of that list, the scroll stays furled.
      item.showVeiled(this._missing[index - this._skins.length] ?? null);
      return;
    }
    item.loadData(skin, general);
    if (isWorn(skin, general)) {
      // A page without the worn skin leaves the former value, so the details stay filled while the
      // player turns pages.
      this._current = skin;
    }
  }

  private _onSkinUsed(general: GeneralData): void {
    // The general from the event replaces the held one first, so that the redraw compares the
    // skins with his new general_skin_id.
    this._general = general;
    this._showPage();
    const worn = this._items.find(
      ({ node, curSkinData: skin }) => node.activeInScene && skin && isWorn(skin, general),
    );
    if (worn) {
      pop(worn.node, '26-Adorn');
    }
  }

  // Bonuses of the worn skin

  private _showDetails(): void {
    const { _general: general, _current: skin } = this;
    // Until the worn skin has been drawn once there is nothing to explain, and the texts stay as
    // they are.
    if (!general || !skin) {
      return;
    }
    this._name.text = skin.name;
    this._desc.text = skin.content;
    this._leader.text = sum(Math.floor(general.totalLeader), skin.leader);
    this._attack.text = sum(Math.floor(general.totalAttack), skin.strength);
    this._mental.text = sum(Math.floor(general.totalMental), skin.intellect);
    // Growth is cut, not rounded, to one decimal: 3.456 becomes 3.46 and then 3.4. The gain of the
    // skin is not cut and may show two decimals.
    this._leaderInc.text = sum(growth(general.baseLeaderInc), skin.leaderIncrease);
    this._attackInc.text = sum(growth(general.baseAttackInc), skin.strengthIncrease);
    this._mentalInc.text = sum(growth(general.baseMentalInc), skin.intellectIncrease);
    const { calling, soldiers } = armyOf(general.occupationType);
    this._army.text = soldiers;
    // An occupation without a name gives no calling, and the label then keeps its text.
    this._profess.text = calling ?? this._profess.text;
    // The skill of the skin comes before that of the general; a skillID of 0 falls through to his.
    this._showSkill(skin.skillID || (general.general_json?.skillId ?? 0));
  }

  private _showSkill(id: number): void {
    // Kept for _openSkill, which hands this id to the skill screen.
    this._skillId = id;
    const skill = StaticData.instance.skill.getSkillById(id);
    if (skill) {
      this._skill.text = skill.name;
      const level = this._general?.skill_level ?? 1;
      this._tip.text = StaticData.instance.skill.getSkillDescById(id, level);
      showAsyncImage(this._skillIcon, picturePath(skill.icon));
    }
  }

  private _showTips(): void {
    const tips = this._tipsNode;
    // A second tap would otherwise leave two tweens pulling at the same opacity. Stopping the
    // first restarts the run: 0.5 seconds in, 10 shown, 0.5 out.
    stopTweens(tips);
    tips.active = true;
    tips.opacity = 0;
    tween(tips).to(FADE, { opacity: 255 }).delay(HOLD).to(FADE, { opacity: 0 }).start();
  }

  private _openSkill(): void {
    if (this._general) {
      const skill = { skill_id: this._skillId };
      UIManager.instance.open(ViewModule.GENERAL_SKILL_INFO_VIEW, skill, this._general.id);
    }
  }

  // Bonuses of the collection

  onBonus(): void {
    // This just sends the request; the panel opens in _onBonus once the answer is there.
    if (this._general) {
      const generalId = this._general.id;
      Connection.get().send(Protocol.C_2_S_GENERAL_EXTRA_SKIN_LIST, { generalId });
    }
  }

  private _onBonus({ allEffectList }: Answers['S_2_C_GENERAL_EXTRA_SKIN_LIST']): void {
    const screen = ViewModule.GENERAL_COLLECTION_ADDITION_VIEW;
    // Without a worn skin seen so far this passes null, and the panel shows its fallback text.
    UIManager.instance.open(screen, this._current, allEffectList);
  }
}

/** A value and, in green, what the look adds. */
function sum(value: number | string, gain: number): string {
  // A gain of zero adds nothing: 411 with a gain of 12 reads 411+12, with 0 just 411.
  return (
    StringUtil.rich(value, VALUE) + (gain > 0 ? StringUtil.rich(`+${withCommas(gain)}`, GAIN) : '')
  );
}

/** Value with one decimal, cut from the one rounded to two. */
const growth = (value: number): string => value.toFixed(2).slice(0, -1);
