/**
 * The blocks that screens are built from. A screen names what it needs and where; how it looks is written here
 * and in `art/kit`. All of them stand on the gallery page: `gallery.html#parts`, `#offers`, `#window` and `#dialog`.
 */
export { Appear } from './Appear';
export {
  ArrowButton,
  CloseButton,
  GoldButton,
  GreenButton,
  RedButton,
  RoundButton,
} from './buttons';
export {
  CellSelection,
  EmptyCell,
  GeneralCard,
  HeadFrame,
  ItemFrame,
} from './cells';
export { Chip, ResourceChip } from './chips';
export {
  Bar,
  BarText,
  CheckBox,
  InputBox,
  Radio,
  RadioGroup,
  SliderBar,
  StepButton,
  Stepper,
} from './controls';
export {
  DialogFrame,
  Dim,
  Divider,
  HeadBar,
  Heading,
  ListRow,
  LoneFrame,
  NamePlate,
  Panel,
  Paper,
  PictureFrame,
  Plate,
  SpeechBubble,
  Stripe,
  TipPanel,
  TitlePlaque,
  ToastBand,
  Tooltip,
  ValueBand,
  Well,
  WindowFrame,
  WindowGround,
} from './frames';
export { Glory, GreatLetters, Stroke, TapToGoOn } from './glory';
export { GreatDisc, LowerEdge } from './great';
export { KitButton } from './KitButton';
export { KitCard } from './KitCard';
export { KitSprite } from './KitSprite';
export { ListArea, ScrollArea, ScrollBar } from './lists';
export { RedDot, Seal, Stamp, Stars } from './marks';
export { NewsPlace } from './NewsPlace';
export { type Offering, OfferState } from './OfferState';
export {
  ColumnBand,
  DayCell,
  EntryBoard,
  EntryTag,
  Occasion,
  type OccasionProps,
  OfferNote,
  OfferRow,
  OfferTitle,
} from './offers';
export { Part } from './Part';
export { PictureWhileSeen } from './PictureWhileSeen';
export { Pulse } from './Pulse';
export { Quiet } from './Quiet';
export { StarRating } from './StarRating';
export { SideTabs, TabButton, TopTabs } from './tabs';
export {
  GOLD_LETTERS,
  INK,
  Note,
  ON_PAPER,
  QUALITY_INK,
  QUALITY_LIGHT,
  Rich,
  Text,
  Title,
  Value,
} from './text';
export { Wave } from './Wave';
