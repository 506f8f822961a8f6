import { Picture } from '@/engine';
import { MonthSignInItem } from '@/modules/daily_reward/MonthSignInItem';
import { CellSelection, Part, Pulse, Text } from '@/theme';

const VIP = Array.from({ length: 11 }, (_, level) => (level ? `VIP${level}` : ''));

export default (
  <node name="month_sign_in_item" size={[86, 98]}>
    <MonthSignInItem _sfVip={VIP} />
    <node name="today" size={[132, 132]} active={false}>
      <Picture sizing="custom" path="ui/scenes/offers/cellLight" />
      <Pulse />
    </node>
    <node name="goods">
      <Part part="ui/kit/cells/0" name="quality" size={[84, 84]} />
    </node>
    <node name="icon" size={[70, 70]}>
      <Picture sizing="custom" />
      <Part part="ui/kit/goldTag" name="sp_vip" size={[46, 22]} active={false} x={22} y={34}>
        <Text name="label" size={16} color={0x5a2d10} />
      </Part>
    </node>
    <Text name="num" size={18} align="right" outline={4} x={35} y={-27} />
    <Text name="day" size={16} align="left" outline={4} x={-35} y={27} />
    <CellSelection name="border" />
    <node name="sp_geted" active={false}>
      <Part part="ui/kit/tick" size={[40, 34]} />
    </node>
  </node>
);
