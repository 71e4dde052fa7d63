import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import {
  isUserTypingSelector,
  preschoolSuggestionSearchInputSelector,
  setUserTyping,
  updatePreschoolSuggestionSearchInput,
} from '../search-slice';

/** The search text that both tabs share. It stays when the user changes tabs or comes back from a later page. */
export function useSearchInput() {
  const dispatch = useAppDispatch();
  return {
    theme: useAppSelector(getTheme),
    searchInput: useAppSelector(preschoolSuggestionSearchInputSelector),
    isUserTyping: useAppSelector(isUserTypingSelector),
    updateSearchInput: (text: string) => void dispatch(updatePreschoolSuggestionSearchInput(text)),
    setUserTyping: (isTyping: boolean) => void dispatch(setUserTyping(isTyping)),
  };
}
