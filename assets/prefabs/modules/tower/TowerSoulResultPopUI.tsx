/*
 * Result dialog with five souls in a row, each with a name and an add_value text. It has no close
 * button, so confirm is the only button laid out.
 */
import { SoulPicture } from '@/modules/tower/soul/SoulPicture';
import { TowerSoulResultPopView } from '@/modules/tower/soul/TowerSoulResultPopView';
import { DialogFrame, Dim, GoldButton, INK, Rich, Text } from '@/theme';

/**
 * Text ids by soul type. The index counts, not the number: type 2 is 5770. Type 0 lands at (0 - 2)
 * * 168 = -336 and type 4 at 336.
 */
const NAMES = ['5769', '5771', '5770', '5772', '5786'];

export default (
  <node name="TowerSoulResultPopUI" size="full">
    <TowerSoulResultPopView />
    <Dim />
    <DialogFrame name="panel" size={[900, 500]} titleName="reset" close={null}>
      {NAMES.map((name, type) => (
        <node name={`soul_item_${type}`} x={(type - 2) * 168} y={104}>
          <SoulPicture type={type} width={150} />
          <Text text={`#${name}#`} size={22} outline={4} y={-72} />
          <Text name="add_value" size={24} color={INK.gain} outline={4} y={-104} />
        </node>
      ))}
      <Rich name="soul_num" size={24} y={-58} />
      <GoldButton name="confirm" text="#8#" size={[200, 62]} y={-207} click="confirm" />
    </DialogFrame>
  </node>
);
