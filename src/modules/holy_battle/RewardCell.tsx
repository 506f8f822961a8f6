import { ItemFrame, Text, Tooltip } from '@/theme';
import { HolyBattleRewardItem } from './HolyBattleRewardItem';

/** A reward of the holy battle, which its `HolyBattleRewardItem` fills. */
export const RewardCell = ({ size }: { size?: number }) => (
  <ItemFrame name="reward" size={size}>
    <HolyBattleRewardItem />
    <Text name="name" size={19} y={-56} />
    <Tooltip name="spTips" size={[190, 52]} y={72} active={false}>
      <Text name="lblName" width={170} shrink />
    </Tooltip>
  </ItemFrame>
);
