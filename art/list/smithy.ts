import type { EquipmentRow } from '@/static_data/EquipmentJson';
import type { List } from '../paint/List';
import { tables } from '../paint/tables';

/** The last of the kinds that can be worked on: battle flags. */
const FLAG = 11;
const { Item } = tables.get('Equipment') as { Item: Record<string, EquipmentRow> };

/** The smithy, and whatever can lie on its anvil. */
export default {
  pictures: {
    'ui/scenes/smithy': ['{forge,glow,spark}'],
    'ui/scenes/thing': Object.values(Item)
      .filter(({ type }) => type <= FLAG)
      .map(({ icon }) => icon.replace(/^Item\/|\.png$/g, '')),
  },
} satisfies List;
