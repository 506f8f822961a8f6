import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { MajestySkillTypeEnum } from '@/core/enum/RoleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { capOfOrders } from '@/rules/orders';
import type { MajestyHeadRow } from '@/static_data/MajestyHeadJson';
import { StaticData } from '@/static_data/StaticData';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The tabs of the lord's skills, and the kind of skill on each. */
const SKILL_TABS = new Map<number, MajestySkillTypeEnum>([
  [MOUDLE_TYPE.MOUDLE_MASTER_ATTACK, MajestySkillTypeEnum.ATTACK],
  [MOUDLE_TYPE.MOUDLE_MASTER_DEFENSE, MajestySkillTypeEnum.DEFENSE],
  [MOUDLE_TYPE.MOUDLE_MASTER_ECONOMY, MajestySkillTypeEnum.ECONOMY],
  [MOUDLE_TYPE.MOUDLE_MASTER_COMMON, MajestySkillTypeEnum.COMMON],
  [MOUDLE_TYPE.MOUDLE_MASTER_STRATEGY, MajestySkillTypeEnum.STRATEGY],
]);

/** The player as a lord: his level, his skills and his portrait. */
export class Master extends Model {
  level = 0;
  exp = 0;
  /** Points and skills of the lord; null until they have been requested. */
  masterInfo: Answers['S_2_C_MASTER_LOAD_ALL_INFO'] | null = null;
  /** The strategy skill in use; 0 for none. */
  taolueSkill = 0;
  /** A reset of the common skills spares the confidants' or the children's one. */
  isLockFriend = false;
  isLockChildren = false;
  /** The portrait: its kind, and its number within the kind. */
  imgType = 0;
  imgId = 0;
  masterBuyAvatarList: MajestyHeadRow[] = [];
  masterBoxAvatarList: MajestyHeadRow[] = [];

  constructor() {
    super('Master');
    this.hear(Protocol.S_2_C_MASTER_LOAD_EXP, this._onLoadExp);
    this.hear(Protocol.S_2_C_MASTER_LOAD_ALL_INFO, (info) => {
      this.masterInfo = info;
      EventCenter.instance.emit(EventEnum.UPDATE_MASTER_ALL_INFO);
      for (const tab of SKILL_TABS.keys()) {
        this._markTab(tab);
      }
    });
    this.hear(Protocol.S_2_C_MASTER_ALLOC_SKILL, this._askAnew);
    this.hear(Protocol.S_2_C_MASTER_RESET_SKILL, this._askAnew);
    this.on(EventEnum.ON_COMMON_MENU_CREATE, this._markTab);
    this.hear(Protocol.S_2_C_MASTER_SELECT_TAOLUE_SKILL, ({ id }) => {
      this.taolueSkill = id;
      EventCenter.instance.emit(EventEnum.UPDATE_TAOLUE_SKILL);
    });
    this.hear(Protocol.S_2_C_MASTER_SEND_IMG, this._onSendImg);
    this.hear(Protocol.S_2_C_MASTER_IMG_BUY_LIST, ({ img_list }) =>
      this._setBought(img_list.flatMap(findPortrait)),
    );
    this.hear(Protocol.S_2_C_MASTER_IMG_BUY, ({ img_id }) =>
      this._setBought([...this.masterBuyAvatarList, ...findPortrait(img_id)]),
    );
    this.hear(Protocol.S_2_C_MASTER_IMG_CHEST_LIST, ({ img_list }) =>
      this._setFromChests(img_list.flatMap(findPortrait)),
    );
    this.hear(Protocol.S_2_C_MASTER_CHEST_USE, ({ img_id }) =>
      this._setFromChests([...this.masterBoxAvatarList, ...findPortrait(img_id)]),
    );
  }

  /** Points wait to be spent, on a page that is open to the player. */
  get isRedPoint(): boolean {
    const { mainCityDialogConfig: menus } = StaticData.instance;
    return menus
      .getMenus<number>(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK)
      .some((tab) => this.getPoints(SKILL_TABS.get(tab) ?? 0) > 0);
  }

  /** Unspent points for a kind of skill, a `MajestySkillTypeEnum`. */
  getPoints(type: number): number {
    const { point_num = 0, point_ary = [] } = this.masterInfo ?? {};
    return type <= point_num ? (point_ary[type - 1] ?? 0) : 0;
  }

  /** Points spent on the skill with an effect. */
  getSpentPoints(effect: EFFECT_TYPE): number {
    const skills = this.masterInfo?.skill_info_ary ?? [];
    return skills.find(({ effect_type }) => effect_type === effect)?.point ?? 0;
  }

  /** Largest number of military orders. */
  get maxOrders(): number {
    return capOfOrders(this.getSpentPoints(EFFECT_TYPE.MILITARY_ORDERS_LIMIT));
  }

  /** The answers tell of one skill only. The city shows points and orders, also when the player has left the skills. */
  private _askAnew(): void {
    Connection.get().send(Protocol.C_2_S_MASTER_LOAD_ALL_INFO);
  }

  /** Shows on which of the pages points wait. */
  private _markTab(menu_id: number): void {
    const type = SKILL_TABS.get(menu_id);
    if (type !== undefined) {
      const is_show = this.getPoints(type) > 0;
      EventCenter.instance.emit(EventEnum.ON_COMMON_MENU_REDPOINT_STATE_CHANGE, {
        menu_id,
        is_show,
      });
    }
  }

  private _onLoadExp({ level, exp }: Answers['S_2_C_MASTER_LOAD_EXP']): void {
    const hasRisen = level !== this.level;
    this.level = level;
    this.exp = exp;
    if (hasRisen) {
      EventCenter.instance.emit(EventEnum.UPDATE_MASTER_LEVEL);
    }
    EventCenter.instance.emit(EventEnum.UPDATE_MASTER_EXP);
  }

  private _onSendImg({ img_type, img_id }: Answers['S_2_C_MASTER_SEND_IMG']): void {
    this.imgType = img_type;
    this.imgId = img_id;
    EventCenter.instance.emit(EventEnum.UPDATE_MASTER_AVATAR_SUCCESS);
  }

  private _setBought(portraits: MajestyHeadRow[]): void {
    this.masterBuyAvatarList = portraits;
    EventCenter.instance.emit(EventEnum.UPDATE_MASTER_BUY_AVATAR, portraits);
  }

  private _setFromChests(portraits: MajestyHeadRow[]): void {
    this.masterBoxAvatarList = portraits;
    EventCenter.instance.emit(EventEnum.UPDATE_MASTER_BOX_AVATAR, portraits);
  }
}

/** The portrait's row, if the table has it. */
function findPortrait(ident: number): MajestyHeadRow[] {
  const row = StaticData.instance.majestyHead.getItemById(ident);
  return row ? [row] : [];
}
