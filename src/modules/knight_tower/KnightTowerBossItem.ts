/*
 * Fills one row of a list of bosses and marks it when its boss is chosen. `init` keeps the boss
 * that `choose` later compares by `ident`.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite, setGrey } from '@/engine';
import type { KnightBossRow } from '@/static_data/KnightTowerJson';
import { picturePath } from '@/static_data/picturePath';
import { INK, KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

/** A boss to choose; who comes too early sees from when on. */
export class KnightTowerBossItem extends UIItem {
  private _ground = ref(KitSprite, '');
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');
  private _limit = ref(Label, 'limit');

  private _boss: KnightBossRow | null = null;

  override init(boss: KnightBossRow): void {
    // The limit itself is enough: for a limit of 50, level 49 is grey and 50 is open.
    const isOpen = Account.get().role.level >= boss.lvLimit;
    this._boss = boss;
    showAsyncImage(this._icon, picturePath(boss.icon));
    setGrey(this._icon.node, !isOpen);
    this._name.text = boss.name;
    this._limit.text = getText('kingtower.boss.level', boss.lvLimit);
    this._limit.node.color = isOpen ? INK.sand : INK.loss;
  }

  choose(boss: KnightBossRow): void {
    // Before `init` there is no boss to compare, so the row stays unmarked.
    const isChosen = boss.ident === this._boss?.ident;
    this._ground.part = isChosen ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
  }
}
