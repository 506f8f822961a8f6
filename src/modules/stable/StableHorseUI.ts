/*
 * Lists the horses of the stable and tells the details of the selected one. init picks the first
 * selection and onLoad builds the items and shows it, so init must have run by then for details to
 * appear at once. A tap on an item comes back as an event that runs _show, which moves the mark
 * and rewrites the details. onChoose sends the selected horse on under another event and closes
 * the view.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import type { HorseData } from '@/static_data/HorseData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { markedText } from '@/utils/markedText';
import { outOf } from '@/utils/outOf';
import { LivingHorse } from './LivingHorse';
import { StableHorseItem } from './StableHorseItem';

/** The book of horses: every blood line, and what there is to know of its horse. */
export class StableHorseUI extends UIView {
  _itemPfb = prefabRef();

  private _btnClose = ref(Node);
  private _layout = ref(Node, 'panel/horses/view/content');
  private _living = ref(LivingHorse, 'panel/picture/horseAni');
  private _descLb = ref(Label, 'panel/descScroll/view/content/descLb');
  private _data = ref(Node, 'panel/data');

  private _horse: HorseData | null = null;
  private readonly _items: StableHorseItem[] = [];

  override init(horse?: HorseData): void {
    // With no horse given the first of the list is taken; an empty list leaves null, and onLoad
    // then shows no details.
    this._horse = horse ?? Account.get().role.stable.getShowList()[0] ?? null;
  }

  override onLoad(): void {
    super.onLoad();
    this._btnClose.on('click', this.disposeSelf, this);
    this.on(EventEnum.STABLE_SEL_HORSE_INFO, this._show);
    for (const horse of Account.get().role.stable.getShowList()) {
      const node = instantiate(this._itemPfb);
      const item = node.getComponent(StableHorseItem);
      if (item) {
        this._layout.addChild(node);
        item.initData(horse);
        this._items.push(item);
      }
    }
    // The items have to exist by now, because _show marks the selected one among them.
    if (this._horse) {
      this._show(this._horse);
    }
  }

  /** Leads the horse into the stall. */
  onChoose(): void {
    if (this._horse) {
      EventCenter.instance.emit(EventEnum.STABEL_ON_SEL_HORSE, this._horse);
    }
    this.disposeSelf();
  }

  private _show(horse: HorseData): void {
    this._horse = horse;
    for (const item of this._items) {
      // Compared by blood and not by object, so the mark holds even if the event carries another
      // object of the same line.
      item.doSel(item.horse?.blood === horse.blood);
    }
    this._living.show(horse);
    const blood = Account.get().role.stable.getBloodData(horse.blood);
    this._descLb.text = blood
      ? [blood.desc, blood.location, blood.usageDesc, blood.bloodDesc].join('\n')
      : '';
    const { types } = StaticData.instance;
    // One text holds the names of all levels, parted by commas, and level is the index into it.
    const steps = getText('horse.steps').split(',');
    // Each key names the node under _data that gets the value. Experience is set against all stars
    // together: 5 stars of 100 each make 500. A buffParam of 250 goes into its text as 2.5.
    const values = {
      state11: types.getQualityName(horse.qualityType),
      state12: steps[horse.level] ?? '',
      state21: `${horse.starLv}/${horse.star}`,
      state22: blood?.name ?? '',
      state31: outOf(horse.exp, horse.star * horse.starExp),
      state32: getText(horse.isTrain ? 'horse.info.text02' : 'horse.info.text03'),
      state41: markedText('horse.share', (blood?.buffParam ?? 0) / 100),
      state42: blood?.growth ?? '',
    };
    for (const [name, value] of Object.entries(values)) {
      writeText(this._data, name, value);
    }
  }
}
