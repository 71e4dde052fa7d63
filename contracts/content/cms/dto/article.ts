import { ApiRecord, Type } from '../../../core';
import { Article } from '../model/content';

/** Validation of the request doesn't cover the article. */
export class CreateArticleApiRequest extends ApiRecord<CreateArticleApiRequest> {
  email!: string;
  @Type(() => Article) article!: Article;

  constructor(email?: string, article?: Article) {
    super({ email, article });
  }
}
