import { onPage } from '@/core/common/onPage';
import { Button } from '@/engine';
import { GoldButton, GreenButton, Part, Plate, Text, Title } from '@/theme';
import { AnvilPlace } from '../com/SmithyPage';

/** The anvil as the rebuilding slot: what lies on it, whose it is, and the buttons that put it there and take it off. */
export const SlotPlace = () => (
  <>
    <AnvilPlace />
    <node name="slot_touch" size={[300, 300]} {...onPage(640, 290)}>
      <Button click="_changeEquipmentIco" pressScale={1} />
    </node>
    <Part part="ui/kit/tooltip" name="item_name" size={[62, 250]} {...onPage(348, 272)}>
      <Title name="value" size={34} lineHeight={40} />
    </Part>
    <Text name="lvl" size={26} outline={4} {...onPage(880, 346)} />
    <Plate name="name_bg" size={[96, 34]} {...onPage(880, 382)}>
      <Text name="name" size={20} />
    </Plate>
    <GoldButton
      name="btn_put_equipment"
      text="#120#"
      size={[190, 62]}
      click="_putEquipment"
      {...onPage(631, 380)}
    />
    <GreenButton
      name="btn_get_equipment"
      small
      text="#119#"
      size={[110, 46]}
      click="_getEquipment"
      {...onPage(880, 436)}
    />
  </>
);
