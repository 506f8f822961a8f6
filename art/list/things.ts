import type { EquipmentRow } from '@/static_data/EquipmentJson';
import type { List } from '../paint/List';
import { tables, textsOf } from '../paint/tables';

/** The last of the kinds that can be worked on: battle flags. */
const FLAG = 11;
const { Item } = tables.get('Equipment') as { Item: Record<string, EquipmentRow> };

const icons = [
  ...Object.values(Item)
    .filter(({ type }) => type <= FLAG)
    .map(({ icon }) => icon),
  ...textsOf('Medal', 'icon'),
  ...textsOf('MilitaryBooks', 'icon'),
];

/** Things that are also seen large: on the anvil, and when they have been won. */
export default {
  pictures: { 'ui/scenes/thing': icons.map((icon) => icon.replace(/^\w+\/|\.png$/g, '')) },
} satisfies List;
