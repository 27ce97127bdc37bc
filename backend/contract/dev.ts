import Type from 'typebox';

/**
 * What happens to requests whose path begins with `path`: they wait `delay` milliseconds; then they are answered as
 * usual, or with `answer`. "hang" never answers, "drop" cuts the connection. A text as `body` is sent as it stands.
 */
export type Switch = Type.Static<typeof Switch>;
export const Switch = Type.Object({
  service: Type.Optional(Type.Union([Type.Literal('backend'), Type.Literal('identity')])),
  path: Type.String({ pattern: '^/' }),
  uid: Type.Optional(Type.String()),
  deviceId: Type.Optional(Type.String()),
  times: Type.Optional(Type.Integer({ minimum: 1, description: 'Only the next so many requests.' })),
  delay: Type.Optional(Type.Integer({ minimum: 0 })),
  answer: Type.Optional(
    Type.Union([
      Type.Literal('hang'),
      Type.Literal('drop'),
      Type.Object({
        status: Type.Integer({ minimum: 200, maximum: 599 }),
        body: Type.Optional(Type.Unknown()),
      }),
    ]),
  ),
});

export type ActiveSwitch = Type.Static<typeof ActiveSwitch>;
export const ActiveSwitch = Type.Object({
  id: Type.Integer(),
  key: Type.Optional(Type.String()),
  ...Switch.properties,
});

/** The data message of a pushed notification. */
export const PushMessage = Type.Record(Type.String(), Type.String());
