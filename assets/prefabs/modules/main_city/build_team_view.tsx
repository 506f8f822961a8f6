import { Align, BlockInput, Layout } from '@/engine';
import { BuildTeamView } from '@/modules/main_city/BuildTeamView';
import { Appear, CloseButton, GoldButton, Heading, KitSprite, ListRow, Note } from '@/theme';
import item from './build_team_item';

const WIDTH = 366;
/** Drawing order behind all queues. */
const LAST = 100;

/** Stands beside the main menu's button and leaves the rest of the city to the finger. */
export default (
  <node name="build_team_view" size="full">
    <BuildTeamView _itemPrefab={item} />
    <node name="panel" size={[WIDTH, 0]} anchor={[0, 0]}>
      <KitSprite part="ui/kit/panelPlain" />
      <Align left={84} bottom={116} />
      <Appear />
      <BlockInput />
      <Layout fits spacing={6} padding={18} />
      <Heading text="建造队列" width={330} x={WIDTH / 2} z={-1}>
        <CloseButton scale={0.8} x={148} click="onClose" />
      </Heading>
      <ListRow name="buy_row" size={[330, 52]} x={WIDTH / 2} z={LAST}>
        <Note name="name" size={20} align="left" x={-150} />
        <GoldButton small name="buy_btn" text="开启" size={[84, 40]} x={112} click="onBuy" />
      </ListRow>
    </node>
  </node>
);
