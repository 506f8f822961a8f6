/** Base of classes of which one object serves the whole client. */
export abstract class Singleton {
  protected static instance?: Singleton;

  /** The one object of the class it is called on, made on first use. */
  static Instance<T extends Singleton>(type: new () => T): T {
    if (!Object.hasOwn(this, 'instance')) {
      this.instance = new type();
    }
    return this.instance as T;
  }
}
