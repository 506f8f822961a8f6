/*
 * Builds the main city from the game's own table of castles, with the ground, shadows, houses and
 * name plates inside one map node. Each kind is drawn in its own pass over the same sorted list,
 * so that no shadow lies on a house and no house hides a name. Only the map takes the player's x
 * and y; the bars and buttons stay still.
 */
import castles from '@assets/static_data/cn/CastleMap.json';
import { Picture } from '@/engine';
import { NamePlate, Part, RoundButton } from '@/theme';
import { tablePlace } from '../world/city/tables';
import { MainMenu, TopBar } from './kit';

const FOLDER = 'images/modules/main_city';

/**
 * Sorted by zIndex from low to high, because a later node lies over an earlier one.
 */
const BUILDINGS = Object.values(castles.Object)
  .filter(({ ident }) => ident < 40)
  .map(({ name, icon }) => {
    // Strips the folders and ".png", leaving the bare name. That name finds the place in the
    // table, and with "_1" or "_3" added the house or its shadow.
    const picture = icon.replace(/.*\/|\.png/g, '');
    return { name, picture, ...tablePlace(picture) };
  })
  .sort((one, other) => one.zIndex - other.zIndex);

/**
 * Caption, icon and colour, from the top down: with steps of 84 they stand at 268, 184, 100, 16
 * and -68.
 */
const BUTTONS = [
  ['福利', '福利', 'red'],
  ['签到', '签到', 'green'],
  ['任务', '任务', 'blue'],
  ['霸业', 'glyph/stone-throne/gold', 'purple'],
  ['助手', '袋', 'dark'],
] as const;

/** The main city; x and y tell how far the player has moved it. */
export const City = ({ x = 0, y = 0 }) => (
  <node name="city" size="full">
    <node name="map" scale={0.88} x={x} y={y}>
      {[0, 1, 2, 3, 4, 5].map((tile) => (
        <node x={((tile % 3) - 1) * 640} y={tile < 3 ? 340 : -340}>
          <Picture path={`${FOLDER}/spring/nc_2_${tile + 1}`} />
        </node>
      ))}
      {BUILDINGS.map(({ picture, ...place }) => (
        <node x={place.shadow_x} y={place.shadow_y}>
          <Picture path={`${FOLDER}/shadow/${picture}_3`} />
        </node>
      ))}
      {BUILDINGS.map(({ picture, ...place }) => (
        <node x={place.x} y={place.y}>
          <Picture path={`${FOLDER}/spring/${picture}_1`} />
        </node>
      ))}
      {BUILDINGS.map(({ name, ...place }) => (
        <NamePlate
          text={name}
          {...(name === '主城' && { level: '86' })}
          x={place.x + place.name_x}
          y={place.y + place.name_y}
        />
      ))}
    </node>
    <TopBar />
    {BUTTONS.map(([caption, icon, colour], index) => (
      <RoundButton
        colour={colour}
        radius={29}
        icon={icon}
        caption={caption}
        x={598}
        y={268 - index * 84}
      />
    ))}
    <Part part="ui/kit/arrow" size={[16, 22]} scale={[-1, 1]} x={622} y={-148} />
    <MainMenu great="征战" />
  </node>
);

export default <City />;
