import { areSame } from '@/core/common/goods';
import { SuperListItem } from '@/core/common/SuperListItem';
import { instantiate, Label, Node, prefabRef, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { RESOURCE_GROUPS, type ResourceTypeEnum } from './resourceGroups';
import { CELL } from './treasuryPlaces';
import { type Treasury, WarehouseResourceRowItemView } from './WarehouseResourceRowItemView';

/** The goods of one group. */
export interface ResourceRow {
  reward_list: readonly CostInfoData[];
  parent: Treasury;
  idx: ResourceTypeEnum;
}

const ORNAMENTS = ['vase', 'hoard', 'silk', 'tripod'];

/** The shelves of one group: as many boards as its goods need, behind the plaque with its name. */
export class WarehouseResourceRowView extends SuperListItem {
  _preResourceRow = prefabRef();
  _board = prefabRef();

  private _name = ref(Label, 'plaque/name');
  private _boards = ref(Node, 'boards');
  private _body = ref(Node, 'body');
  private _ornament = ref(Sprite, 'ornament');

  private _row: ResourceRow | null = null;

  get idx(): number {
    return this._row?.idx ?? -1;
  }

  get cells(): readonly WarehouseResourceRowItemView[] {
    return this._body.children.flatMap(
      (cell) => cell.getComponent(WarehouseResourceRowItemView) ?? [],
    );
  }

  /** Goods that come or go later leave the other cells where they are. */
  override setData(row: ResourceRow): void {
    this._row = row;
    this._name.text = [...getText(`warehouse.group.${row.idx}`)].join('\n');
    const lines = Math.ceil(row.reward_list.length / CELL.inRow);
    this.node.height = lines * CELL.height;
    fill(this._boards, lines, () => instantiate(this._board));
    fill(this._body, row.reward_list.length, () => instantiate(this._preResourceRow));
    for (const [index, cell] of this.cells.entries()) {
      cell.setData({ reward: row.reward_list[index], parent: row.parent });
      cell.groupQuality = RESOURCE_GROUPS[row.idx].quality;
    }
    this._decorate(lines * CELL.inRow - row.reward_list.length);
  }

  /** Picks one of its cells: the first. */
  autoSelect(): void {
    const [first] = this.cells;
    if (first) {
      this._row?.parent.onResourceClick(first);
    }
  }

  /** Picks the cell of these goods; false when they are no longer here. */
  select(goods: CostInfoData): boolean {
    const cell = this.cells.find(({ reward }) => reward && areSame(reward, goods));
    if (cell) {
      this._row?.parent.onResourceClick(cell);
    }
    return cell !== undefined;
  }

  /** Adds a decoration at the end of a half-empty shelf. */
  private _decorate(free: number): void {
    const { node } = this._ornament;
    node.active = free > 1;
    if (node.active) {
      const picture = ORNAMENTS[this.idx % ORNAMENTS.length];
      showAsyncImage(this._ornament, `ui/scenes/treasury/ornament/${picture}`);
    }
  }
}

/** Brings the children of a node to a number. */
function fill(parent: Node, count: number, make: () => Node): void {
  for (const surplus of parent.children.slice(count)) {
    surplus.destroy();
  }
  while (parent.children.length < count) {
    parent.addChild(make());
  }
}
