import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function ResetPasswordPage() {
  return <NotBuiltYet name="Set a new password" />
}
