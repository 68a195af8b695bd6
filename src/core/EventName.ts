declare const payloadType: unique symbol;

/**
 * The name of an event together with the type of its payload: `EventName<[victim: DisplayObject, damage: number]>`.
 * Events whose name is a plain string may have any payload.
 */
export type EventName<Payload extends readonly unknown[]> = string & { readonly [payloadType]?: Payload };

/**
 * The listener of an event. Its parameters may have narrower types than the payload, and the last ones can be left out.
 * If games send different payloads with the same event, a listener only needs to accept one of them.
 */
export type ListenerFor<Payload extends readonly unknown[]> = Payload extends unknown
  ? { receive(...payload: Payload): unknown }['receive']
  : never;

/**
 * The arguments of `Send` after the name: the payload, then an optional tag. A payload of one value can be passed
 * without a list.
 */
export type SendArguments<Payload extends readonly unknown[]> = [] extends Payload
  ? [payload?: PayloadArgument<Payload> | null, tag?: string | number]
  : [payload: PayloadArgument<Payload>, tag?: string | number];

/**
 * The payload as a list, or its only value. Unknown if the event may have any payload. The check for an empty payload
 * comes first: `infer Only` would find `unknown` in it and allow any value.
 */
type PayloadArgument<Payload extends readonly unknown[]> = readonly unknown[] extends Payload
  ? unknown
  :
      | Readonly<Payload>
      | (Payload extends readonly []
          ? never
          : Payload extends readonly [only?: infer Only]
            ? Exclude<Only, readonly unknown[]>
            : never);
