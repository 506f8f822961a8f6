import { writeText } from '@/core/common/writeText';
import { Component, Node, RichText, ref, type Toggle, ToggleGroup } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from '@/utils/StringUtil';
import { showRates } from './rates';
import { SoldierFigure } from './SoldierFigure';

const COLUMNS = { number: 'score', grade: 'value' } as const;
const HEAD_GREEN = 0x02693f;
const BODY = 0x150a06;

/** Two kinds of soldiers side by side, of which one is described below. */
export class SoldierPair extends Component {
  private _soldiers = ref(ToggleGroup, 'soldier');
  private _property = ref(Node, 'property');
  private _desc = ref(RichText, 'desc');

  private _ids: readonly number[] = [];

  /** Shows both, and describes the one that the player has chosen, at first the first. */
  show(...ids: readonly [first: number, second: number]): void {
    this._ids = ids;
    this._soldiers.node.active = true;
    this._property.active = true;
    const { toggles } = this._soldiers;
    for (const [index, { node }] of toggles.entries()) {
      const soldier = rowOf(ids[index]);
      node.find('iconSp')?.getComponent(SoldierFigure)?.show(soldier);
      writeText(node, 'name', soldier?.name ?? '');
    }
    const chosen = this._soldiers.checked ?? toggles[0];
    chosen.setSilently(true);
    this.onSoldier(chosen);
  }

  /** Lets everybody see who has come. */
  present(): void {
    for (const { node } of this._soldiers.toggles) {
      node.find('iconSp')?.getComponent(SoldierFigure)?.present();
    }
  }

  onSoldier(toggle: Toggle): void {
    this._describe(rowOf(this._ids[this._soldiers.toggles.indexOf(toggle)] ?? 0));
  }

  private _describe(soldier: SoldierRow | null): void {
    this._desc.text = soldier ? describe(soldier.Content[0]?.content ?? '') : '';
    showRates(this._property, soldier, COLUMNS);
  }
}

const rowOf = (id: number): SoldierRow | null => StaticData.instance.soldier.getSoldierById(id);

/** A name in brackets at the beginning stands out. */
function describe(text: string): string {
  const [head, body, ...more] = text.split(']');
  if (body === undefined || more.length > 0) {
    return StringUtil.rich(text, BODY);
  }
  return `${StringUtil.rich(`${head}]`, HEAD_GREEN)} ${StringUtil.rich(body, BODY)}`;
}
