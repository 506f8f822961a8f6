export { Align } from './Align';
export { Animator, type Motion } from './Animator';
export { audio } from './Audio';
export { addBrushDigits, addFont } from './addFont';
export * from './assets';
export { BentPicture } from './BentPicture';
export { BlockInput } from './BlockInput';
export { Button } from './Button';
export { Component, type ComponentClass, type ComponentType } from './Component';
export { copyText } from './clipboard';
export { clock } from './clock';
export { EditBox } from './EditBox';
export { type Ease, ease } from './ease';
export { BRUSH_FONT, TEXT_FONT } from './fonts';
export { hideUnseen } from './hideUnseen';
export {
  type DownloadCache,
  type HostSystem,
  host,
  type NativeFiles,
  type NativeSide,
} from './host';
export { dispatch, Input } from './Input';
export { addCopy, cloneNode, instantiate, prefabFaults } from './instantiate';
export type { PrefabContent, PrefabElement } from './jsx-runtime';
export { Label } from './Label';
export { Layer } from './Layer';
export { Layout, type LayoutType } from './Layout';
export { legibleColor } from './legibleColor';
export { Mask } from './Mask';
export { escapeAllButColors, escapeMarkup, type MarkupStretch } from './markup';
export { NativeStandIn } from './NativeStandIn';
export { Node, type NodeData } from './Node';
export type { MouseEventName, NodeEventName, NodeEvents, TouchEventName } from './NodeEvents';
export { openPage } from './openPage';
export type { FieldKind } from './PageField';
export { PageIndicator } from './PageIndicator';
export { PageText } from './PageText';
export { PageView } from './PageView';
export { Picture } from './Picture';
export {
  type Box,
  boxContains,
  boxesOverlap,
  boxUnion,
  distance,
  type Point,
  type Size,
} from './Point';
export { PointerInput, type Touch } from './PointerInput';
export { ProgressBar } from './ProgressBar';
export { sendPasswordForm } from './passwordForm';
export { isGrey, setGrey } from './pixi/grey';
export { missingHandlers, type PrefabHandler } from './prefabHandler';
export { type MeasuredLine, Ribbon } from './Ribbon';
export { RichText } from './RichText';
export { optionalRef, prefabRef, ref, refs } from './ref';
export { keepTextsReadable } from './refreshTexts';
export { guard, scheduler } from './Scheduler';
export { screen } from './Screen';
export { ScrollView } from './ScrollView';
export { Sheet } from './Sheet';
export { Slider } from './Slider';
export { type FillFrom, Sprite, type SpriteSize } from './Sprite';
export { Still } from './Still';
export { storage } from './storage';
export { Toggle } from './Toggle';
export { ToggleGroup } from './ToggleGroup';
export { runningTweens, stopTweens, type Targets, Tween, tween } from './Tween';
export { VideoPlayer } from './VideoPlayer';
export { visibility } from './visibility';
export { WebFrame } from './WebFrame';
export { withCommas } from './withCommas';
