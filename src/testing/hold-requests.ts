import { answerRequests, type TestAnswer } from './answer-requests';
import { settled } from './settled';

/** Every request stays pending until the test answers it, by its index in the list of requests. */
export function holdRequests() {
  const held: ((answer: TestAnswer) => void)[] = [];
  const requests = answerRequests(() => new Promise((resolve) => held.push(resolve)));
  return {
    requests,
    async answer(index: number, answer: TestAnswer) {
      held[index]?.(answer);
      await settled();
    },
  };
}
