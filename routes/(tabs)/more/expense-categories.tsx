export { CategoriesScreen as default } from "@/features/expenses/screens/CategoriesScreen";
