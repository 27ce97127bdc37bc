import Type from 'typebox';

export type Language = Type.Static<typeof Language>;
export const Language = Type.Union([Type.Literal('en'), Type.Literal('es')]);

export const Id = Type.Integer({ minimum: 0 });
export const Ids = Type.Array(Id);
export const PageNumber = Type.Integer({ minimum: 1 });
export const PageSize = Type.Integer({ minimum: 1, maximum: 100 });

export type Paging = Type.Static<typeof Paging>;
export const Paging = Type.Object({
  has_more: Type.Boolean(),
  current_page: PageNumber,
  items_per_page: PageSize,
});

export type Failure = Type.Static<typeof Failure>;
export const Failure = Type.Object({ error: Type.String(), message: Type.Optional(Type.String()) });
