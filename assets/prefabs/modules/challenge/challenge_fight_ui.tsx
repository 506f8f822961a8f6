import { Layout } from '@/engine';
import { at } from '@/modules/arena/place';
import { ChallengeFightView } from '@/modules/challenge/ChallengeFightView';
import { ArrowButton } from '@/theme';
import player from './challenge_player_fight_item';

export default (
  <node name="challenge_fight_ui">
    <ChallengeFightView _playerPrefab={player} />
    <node name="body" size={[1080, 420]} {...at(640, 370)}>
      <Layout type="rows" spacingX={36} spacingY={10} />
    </node>
    <ArrowButton name="left" left click="onLeft" {...at(52, 366)} />
    <ArrowButton name="right" click="onRight" {...at(1228, 366)} />
  </node>
);
