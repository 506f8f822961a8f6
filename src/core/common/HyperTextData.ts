/** One coloured piece of a toast line. */
export class HyperTextData {
  constructor(
    public text = '',
    /** "rrggbb", with or without "#" or "0x" before it, or a number. */
    public color: string | number = '66ff33',
  ) {}
}
