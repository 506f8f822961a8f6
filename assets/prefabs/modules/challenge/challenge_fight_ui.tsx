/*
 * Lays out the fighters in a grid between two arrows. Six items of 150 with five gaps of 36 take
 * exactly the 1080 of `body`, so a wider item would break the row earlier.
 */
import { onScreen } from '@/core/common/onScreen';
import { Layout } from '@/engine';
import { ChallengeFightView } from '@/modules/challenge/ChallengeFightView';
import { ArrowButton } from '@/theme';
import player from './challenge_player_fight_item';

export default (
  <node name="challenge_fight_ui">
    <ChallengeFightView _playerPrefab={player} />
    <node name="body" size={[1080, 420]} {...onScreen(640, 370)}>
      <Layout type="rows" spacingX={36} spacingY={-2} />
    </node>
    <ArrowButton name="left" left click="onLeft" {...onScreen(52, 366)} />
    <ArrowButton name="right" click="onRight" {...onScreen(1228, 366)} />
  </node>
);
