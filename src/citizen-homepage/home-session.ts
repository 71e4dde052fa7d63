import { useEffect, useState } from 'react';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { useAuthLevel } from '@/auth/use-auth-level';

/**
 * Whether the user has been signed in since the home page opened. Stays true when the session ends, so that the next
 * login repeats nothing. Ignores the login of another user, who gets a new home page.
 */
export function useHasHadSession(): boolean {
  const level = useAuthLevel();
  const [user] = useState(authenticator.userGeneration);
  const [hasHadSession, setHasHadSession] = useState(level === AuthLevel.L2);
  useEffect(() => {
    if (level === AuthLevel.L2 && user === authenticator.userGeneration) setHasHadSession(true);
  }, [level, user]);
  return hasHadSession;
}
