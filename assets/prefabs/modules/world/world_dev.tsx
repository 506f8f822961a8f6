/*
 * Lays out the dialog in which a city is developed: its picture, prosperity and description on
 * top, three progress lines in the middle, and the choices, price and develop button below. The
 * component on the root node gets the dev_type prefab, and the buttons reach their handlers by
 * method name.
 */
import { WorldDevView } from '@/modules/world/WorldDevView';
import {
  Bar,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  Note,
  PictureFrame,
  Text,
  Value,
} from '@/theme';
import devType from './dev_type';

/**
 * Each entry makes one line. Index 0 becomes line_1 at y 32, index 1 line_2 at -6 and index 2
 * line_3 at -44; with a height of 36, that leaves gaps of 2.
 */
const LINES = ['#world.dev.business#', '#world.dev.produce#', '#world.dev.military#'];

/**
 * The strings disposeSelf, onDirect, onStrength and onDevelop must match method names, so renaming
 * a handler means changing it here too.
 */
export default (
  <node name="world_dev" size="full">
    <WorldDevView _devTypePrefab={devType} />
    <Dim />
    <DialogFrame name="panel" size={[680, 500]} title="#world.dev.title#" onClose="disposeSelf">
      <PictureFrame picture="ui/scenes/world/city" size={[344, 144]} x={-144} y={136} />
      <Note text="#world.prosperity#" size={22} align="left" x={48} y={176} />
      <Value name="prosperity" size={32} align="left" x={48} y={140} />
      <Note name="desc" size={20} align="left" width={260} x={48} y={92} />
      {LINES.map((name, index) => (
        <node name={`line_${index + 1}`} size={[620, 36]} y={32 - index * 38}>
          <Text text={name} size={22} color={INK.heading} align="left" x={-310} />
          <Bar name="progress" width={400} x={-30} />
          <Value name="value" size={22} align="right" x={308} />
        </node>
      ))}
      <Note text="#world.dev.direction#" size={20} align="left" x={-310} y={-106} />
      <GreenButton name="btn_direct" size={[170, 52]} x={-124} y={-106} click="onDirect" />
      <Note text="#world.dev.strength#" size={20} align="left" x={10} y={-106} />
      <GreenButton name="btn_strength" size={[190, 52]} x={204} y={-106} click="onStrength" />
      <Value name="price" size={22} align="left" x={-310} y={-186} />
      <GoldButton
        name="btn_develop"
        text="#world.develop#"
        size={[190, 62]}
        y={-186}
        click="onDevelop"
      />
      <Text name="cool_down" size={20} color={INK.gold} x={210} y={-186} />
    </DialogFrame>
  </node>
);
