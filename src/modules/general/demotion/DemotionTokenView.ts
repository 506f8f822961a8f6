/*
 * Lists the player's generals who may be demoted and shows the details of the chosen one. init
 * builds the list from the roster and has the first item choose itself; chooseGeneral keeps the
 * choice and redraws portrait, name and properties. onConfirm then hands the token and the id of
 * the chosen general to the confirmation view, so nothing is sent to the server from here.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, instantiate, Label, Node, prefabRef, ref, ScrollView, Sprite } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { SoldierSkinBoxItemView } from '../arm/SoldierSkinBoxItemView';
import { DemotionTokenItemView } from './DemotionTokenItemView';

/** Chooses who is demoted with a token. */
export class DemotionTokenView extends UIView {
  _preGeneral = prefabRef();
  _preProperty = prefabRef();

  private _title = ref(Label, 'container/header/title');
  private _nobody = ref(Node, 'container/nobody');
  private _avatar = ref(Node, 'container/avatar');
  private _border = ref(Sprite, 'container/avatar/border');
  private _icon = ref(Sprite, 'container/avatar/icon');
  private _generalName = ref(Label, 'container/generalName');
  private _property = ref(Node, 'container/property');
  private _body = ref(ScrollView, 'container/body');

  private _token!: EquipmentData;
  private _chosen: GeneralData | null = null;

  override init(token: EquipmentData): void {
    this._token = token;
    this._title.text = token.name;
    // Hidden until chooseGeneral has a general to show.
    this._avatar.active = false;
    const { general } = Account.get().role;
    // Generals on the appointment stage cannot be reset.
    const generals = general.allGenerals.filter(({ id }) => !general.inheritCellGenerals.has(id));
    for (const one of generals) {
      const node = instantiate(this._preGeneral);
      // The item receives this view together with its general; chooseGeneral takes such an item
      // back as the choice.
      node.getComponent(SoldierSkinBoxItemView)?.init(this, one);
      this._body.content?.addChild(node);
    }
    // With no generals in the list this call is skipped, the choice stays null and onConfirm only
    // warns.
    this._body.node.getComponentInChildren(SoldierSkinBoxItemView)?.choose();
  }

  chooseGeneral({ general }: SoldierSkinBoxItemView): void {
    this._chosen = general;
    const { general: rows, skill } = StaticData.instance;
    this._nobody.active = false;
    this._avatar.active = true;
    showAsyncImage(this._icon, general.generalIconFile);
    showAsyncImage(this._border, rows.getGeneralQualitySpriteById(general.id));
    this._generalName.text = general.name;
    const skillName = skill.getSkillNameById(general.skill_id);
    // Without a skill name the last value stays empty, so no bare skill level is shown.
    this._showProperties([
      ['demotion.token.level', general.level],
      ['demotion.token.rebirths', general.reincarnation_times],
      ['demotion.token.army', general.countrol_level],
      ['demotion.token.skill', skillName ? `${skillName} ${general.skill_level}` : ''],
    ]);
  }

  onConfirm(): void {
    if (!this._chosen) {
      warn('demotion.token.nobody');
      return;
    }
    const { id } = this._chosen;
    this.disposeSelf();
    UIManager.instance.open(ViewModule.DEMOTION_TOKEN_CONFIRM_VIEW, this._token, id);
  }

  private _showProperties(rows: [key: string, value: string | number][]): void {
    // Loops over a copy, because destroying nodes can change the list of children on the way. The
    // old rows have to go, or each choice would add four more.
    for (const former of [...this._property.children]) {
      former.destroy();
    }
    for (const [key, value] of rows) {
      addCopy(this._property, this._preProperty, DemotionTokenItemView).write(getText(key), value);
    }
  }
}
