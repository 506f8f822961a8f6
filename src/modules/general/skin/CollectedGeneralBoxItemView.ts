import { Account } from '@/cache/account/Account';
import { isKnown } from '@/core/common/goods';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { GeneralJsonData } from '@/static_data/GeneralJsonData';
import { GeneralSkinData } from '@/static_data/GeneralSkinData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { KitCard } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Offer of a chest: a skin or a general. */
export type Offer = GeneralSkinData | GeneralJsonData;

/** The chest in which the entries lie. */
export interface GeneralBox {
  /** Whether it gives something else for a general whom the player has met already. */
  readonly paysForKnown: boolean;
  onGeneralItemClick(item: CollectedGeneralBoxItemView): void;
}

/** Stands between the name of a person and that of his look. */
const DOT = '·';
/** The room for a name on a card. */
const NAME_WIDTH = 124;

/** Card of a chest with a general or a skin to choose. */
export class CollectedGeneralBoxItemView extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');
  /** Whose look it is, or what the general is. */
  private _tag = ref(Label, 'level');
  private _country = ref(Label, 'country/label');
  private _stars = ref(Node, 'stars');
  private _owned = ref(Node, 'owned');

  private _offer: Offer | null = null;
  private _box: GeneralBox | null = null;

  override onLoad(): void {
    super.onLoad();
    this._stars.active = false;
    this._name.maxWidth = NAME_WIDTH;
    this._name.shrink = true;
    this.node.on('touch-end', this.onNodeClick, this);
  }

  override init(offer: Offer, box: GeneralBox): void {
    this._offer = offer;
    this._box = box;
    if (offer instanceof GeneralSkinData) {
      const [person, look] = offer.name.split(DOT);
      this._show(look ?? person, person, offer.iconFile, offer.qualityType);
    } else {
      const { name, data } = offer;
      const { types } = StaticData.instance;
      const occupation = types.getTypesByKeyAndIdent('Occupation', data.occupationType);
      this._show(name, occupation?.name ?? '', picturePath(data.icon), data.qualityType);
    }
    const { country } = offer instanceof GeneralSkinData ? offer.linkGenerals[0] : offer;
    this._country.text = StaticData.instance.types.getCountryTypeById(country)?.name ?? '';
    this._owned.active = this._isOwned;
  }

  get hasGeneralSkin(): boolean {
    return this.generalSkin !== null;
  }

  get generalSkin(): GeneralSkinData | null {
    return this._offer instanceof GeneralSkinData ? this._offer : null;
  }

  /** For what the player has already he gets something else, if there is anything. */
  get canSelected(): boolean {
    const instead = this.generalSkin?.rewardList.length ?? Number(this._box?.paysForKnown);
    return !this._isOwned || instead > 0;
  }

  onNodeClick(): void {
    if (!this.canSelected) {
      return;
    }
    const cards = this.node.parent?.getComponentsInChildren(CollectedGeneralBoxItemView) ?? [];
    for (const { _card: card } of cards) {
      card.isSelected = card === this._card;
    }
    this._box?.onGeneralItemClick(this);
  }

  private get _card(): KitCard {
    return this.node.getComponent(KitCard)!;
  }

  private get _isOwned(): boolean {
    const id = this._offer?.ident ?? 0;
    return this.hasGeneralSkin ? Account.get().role.general.hasSkin(id) : isKnown(id);
  }

  private _show(name: string, tag: string, head: string, quality: number): void {
    this._name.text = name;
    this._tag.text = tag;
    this._card.quality = quality;
    showAsyncImage(this._icon, head);
  }
}
