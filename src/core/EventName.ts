declare const payloadType: unique symbol;

/**
 * The name of an event, whose type tells what it carries: `EventName<[victim: DisplayObject, damage: number]>`. Events
 * of other names may carry anything.
 */
export type EventName<Payload extends readonly unknown[]> = string & { readonly [payloadType]?: Payload };

/**
 * What a listener hears of it. It may know a thing more closely than the name does, and leave out what comes last. Where
 * games send different payloads by one name, it hears that of its own.
 */
export type ListenerFor<Payload extends readonly unknown[]> = Payload extends unknown
  ? { hear(...payload: Payload): unknown }['hear']
  : never;

/** What a sender gives: the payload as a list, or the only thing in it by itself. A tag goes into the payload. */
export type SendArguments<Payload extends readonly unknown[]> = [] extends Payload
  ? [payload?: PayloadArgument<Payload> | null, tag?: string | number]
  : [payload: PayloadArgument<Payload>, tag?: string | number];

/** The check for an empty payload comes first: `infer Only` would find `unknown` in it and allow any value. */
type PayloadArgument<Payload extends readonly unknown[]> = readonly unknown[] extends Payload
  ? unknown
  :
      | Readonly<Payload>
      | (Payload extends readonly []
          ? never
          : Payload extends readonly [only?: infer Only]
            ? Exclude<Only, readonly unknown[]>
            : never);
