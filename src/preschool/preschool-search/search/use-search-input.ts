import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import {
  isUserTypingSelector,
  preschoolSuggestionSearchInputSelector,
  setUserTyping,
  updatePreschoolSuggestionSearchInput,
} from '../search-slice';

/** The text that both tabs search for; it stays when the user changes the tab or comes back from a later page. */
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
