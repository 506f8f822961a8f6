import { Layout, Sprite } from '@/engine';
import { Banner } from '@/modules/campaign/Banner';
import { Pin } from '@/modules/campaign/Pin';
import { TeamSeal } from '@/modules/campaign/TeamSeal';
import { TroopView } from '@/modules/campaign/TroopView';
import { INK, Part, Plate, Seal, Text } from '@/theme';
import host from './troop_host';

/** Middle of the ground in the pictures of camps. */
const FEET = [0.5, 0.28] as const;

/** Troop, with all positions measured from its feet. */
export default (
  <node name="troop_item" size={[150, 150]} anchor={[0.5, 0.32]}>
    <TroopView
      _hostPrefab={host}
      _flagIcons={['ui/scenes/campaign/flag/theirs', 'ui/scenes/campaign/flag/ours']}
      _ourLetter="汉"
    />
    <node name="icon" anchor={FEET}>
      <Sprite />
    </node>
    <Banner />
    <Pin name="pin" size={78}>
      <Part part="ui/kit/padlock" name="padlock" x={38} y={-30} />
    </Pin>
    <Plate name="plate" size={[70, 30]}>
      <Layout type="horizontal" fits paddingLeft={16} paddingRight={16} spacing={8} />
      <TeamSeal />
      <Text name="name" size={18} color={INK.sand} />
      <Seal name="seal" text="破" size={[28, 28]} />
    </Plate>
    <Seal name="fail" text="败" size={[34, 34]} y={40} active={false} />
  </node>
);
