/*
 * Lists the looks for the player's city, shows the chosen one in detail and sends the wish to wear
 * it or to go back. The choice is kept as a table row, while owning and wearing are read from the
 * role's cityShape at each refresh. A change is not shown when its button is pressed but when the
 * skin event reports it.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  Button,
  instantiate,
  Label,
  prefabRef,
  ref,
  ScrollView,
  Sprite,
  type Toggle,
} from '@/engine';
import type { CityFacadeRow } from '@/static_data/CityFacadeJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { CityShapeItem, pictureOf } from './CityShapeItem';

/** Looks of these types come and go with an event or an office, and are not to be chosen. */
const UNLISTED_TYPES = [4, 7];

/** The looks that the player's city can wear on the maps. */
export class ChangeSkin extends View {
  _itemPrefab = prefabRef();

  private _list = ref(ScrollView);
  private _picture = ref(Sprite);
  private _skinName = ref(Label);
  private _desc = ref(Label);
  private _condition = ref(Label);
  private _state = ref(Label);
  private _useBtn = ref(Button);
  private _backBtn = ref(Button);

  /**
   * Null until a look is chosen; _refresh and onUse then do nothing.
   */
  private _chosen: CityFacadeRow | null = null;

  override onLoad(): void {
    super.onLoad();
    Account.get().role.cityShape.citySKinInfoReq();
  }

  override start(): void {
    this.on(EventEnum.ON_CITY_SKIN_LOAD, this._refresh);
    this.on(EventEnum.ON_CITY_SKIN_CHANGE, this._refresh);
    const { cityShape } = Account.get().role;
    const items = Object.values(StaticData.instance.cityFacade.json)
      .filter(({ type }) => !UNLISTED_TYPES.includes(type))
      .flatMap((row) => this._addItem(row) ?? []);
    // isDefaultSkin is asked here for the look that the city wears now, so the list opens on that
    // one.
    const worn = items.find(({ row }) => row && cityShape.isDefaultSkin(row.ident));
    // If the worn look is not listed, the first one takes its place. An empty list leaves nothing
    // checked.
    const first = worn ?? items[0];
    if (first) {
      first.toggle.isChecked = true;
    }
  }

  onShape(toggle: Toggle): void {
    this._chosen = toggle.getComponent(CityShapeItem)?.row ?? null;
    this._refresh();
  }

  onUse(): void {
    if (this._chosen) {
      Account.get().role.cityShape.citySkinChangeReq(this._chosen.ident);
    }
  }

  /** Back to the look that every city has. */
  onBack(): void {
    // 0 is sent in place of a look's ident to take the present skin off.
    Account.get().role.cityShape.citySkinChangeReq(0);
  }

  private _addItem(row: CityFacadeRow): CityShapeItem | null {
    const node = instantiate(this._itemPrefab);
    const item = node.getComponent(CityShapeItem);
    item?.init(row);
    this._list.content?.addChild(node);
    return item;
  }

  private _refresh(): void {
    if (!this._chosen) {
      return;
    }
    const { ident, name, explain } = this._chosen;
    const { cityShape } = Account.get().role;
    const isOwned = cityShape.hasSkin(ident);
    const isWorn = cityShape.isDefaultSkin(ident);
    showAsyncImage(this._picture, pictureOf(this._chosen));
    this._skinName.text = name;
    this._desc.text = explain;
    this._condition.text = getText(`city.shape.text.id${ident}`);
    this._state.text = getText(isOwned ? 'city.shape.text6' : 'city.shape.text5');
    // A worn look offers only the way back. One that is owned but not worn can be put on, and one
    // not owned shows the button without letting it be pressed.
    this._useBtn.node.active = !isWorn;
    this._useBtn.interactable = isOwned;
    this._backBtn.node.active = isWorn;
  }
}
