import { ApiRecord, Type } from '../../../core';
import { Article } from '../model/content';

/** Takes the article as it is: nothing checks it with the request. */
export class CreateArticleApiRequest extends ApiRecord<CreateArticleApiRequest> {
  email!: string;
  @Type(() => Article) article!: Article;

  constructor(email?: string, article?: Article) {
    super({ email, article });
  }
}
