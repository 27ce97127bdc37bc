import type { FastifyPluginCallbackTypebox } from '@fastify/type-provider-typebox';
import Type from 'typebox';
import { Failure, Id, Language } from '../contract/common';
import {
  ArticleQuestionsAnswer,
  GeneralQuestionsAnswer,
  GeneralQuestionsRequest,
  QuestionReport,
} from '../contract/questions';
import { answersFor } from './answers';
import type { CatalogueOptions } from './articleRoutes';
import { chooseQuestions, questionsIn } from './questions';

export const questionRoutes: FastifyPluginCallbackTypebox<CatalogueOptions> = (
  app,
  { catalogue, hasVoice },
  done,
) => {
  const answers = answersFor(hasVoice);

  app.get(
    '/user-questions/article/:id',
    {
      schema: {
        params: Type.Object({ id: Id }),
        querystring: Type.Object({ language: Language }),
        response: { 200: ArticleQuestionsAnswer, 404: Failure },
      },
    },
    async (request, reply) => {
      const article = catalogue.articles.find(({ id }) => id === request.params.id);
      if (!article) return reply.code(404).send({ error: 'ArticleNotFound' });
      const answer = answers(request, request.query.language);
      return {
        success: true,
        questions: article.questions.map(answer.question),
        article: answer.article(article),
        total_questions: article.questions.length,
      };
    },
  );

  app.post(
    '/user-questions/general',
    { schema: { body: GeneralQuestionsRequest, response: { 200: GeneralQuestionsAnswer } } },
    async (request) => {
      const { language, difficultyPattern, eventId, ...filters } = request.body;
      const questions = chooseQuestions(catalogue, request.body);
      return {
        success: true,
        questions: questions.map(answers(request, language).question),
        total_questions: questions.length,
        filters_applied: {
          favorite_categories: filters.favoriteCategories ?? [],
          excluded_questions: filters.excludedQuestions ?? [],
          difficulties: filters.difficulties ?? [],
          limit: filters.limit ?? questions.length,
          priorize: filters.priorize ?? 'difficulty',
          ...(difficultyPattern && { difficulty_pattern: difficultyPattern }),
          ...(eventId !== undefined && { event_id: eventId }),
        },
      };
    },
  );

  const everyQuestion = [
    ...questionsIn(catalogue),
    ...catalogue.articles.flatMap(({ questions }) => questions),
  ];

  app.post('/user-reports', { schema: { body: QuestionReport } }, async ({ body }, reply) => {
    const { line, texts } = everyQuestion.find(({ id }) => id === body.questionId) ?? {};
    const place = line ? `${line.file}:${line.number} "${texts?.en.title}"` : 'a question that is gone';
    console.info(`Reported for the reasons ${body.reasons.join(', ')}: ${place}`);
    return reply.code(204).send();
  });
  done();
};
